using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>The player's account in the services. Every start signs in without a prompt.</summary>
internal sealed class Account : IServiceFeature
{
    private readonly ServiceStore store;
    private readonly Outbox outbox;
    private (string Stored, string Id) last = ("", "");

    public Account(ServiceStore store, Outbox outbox)
    {
        this.store = store;
        this.outbox = outbox;
        ForgetDeleted();
    }

    /// <summary>Never empty, and the same at every start.</summary>
    public string Id
    {
        get
        {
            if (store.Fact("", "account", "id") is { } known)
            {
                // Features ask in every frame.
                if (!ReferenceEquals(known, last.Stored))
                    last = (known, known.Trim('"'));
                return last.Id;
            }
            string made = Guid.NewGuid().ToString("N");
            store.SetFact("", "account", "id", $"\"{made}\"");
            return made;
        }
    }

    public bool IsSignedIn { get; private set; }

    public void AddTo(ServiceTable table)
    {
        table.Do("initializeAndLinkFacebookAfterSignIn", _ => outbox.Send("onFirestoreConnectError", ""));
        table.Operations["getFirebaseUserId"] = _ => IsSignedIn ? Id : "";
        table.Do("signOutFirestore", _ => IsSignedIn = false);
        table.Do("logoutGoogle", _ => { });
        table.Do("logoutFacebook", _ => { });
        table.Operations["me"] = _ => "";
        table.Do("playerFinder", _ => { });
        // The game still works with the account until it has quit. But it deletes its own files on this answer, so that the
        // deletion must be on the disk by then.
        table.Functions["admin-delete_data"] = _ =>
        {
            if (store.WriteTogether(() => store.SetFact("", "account", "deleted", $"\"{Id}\"")))
                return new JsonObject { ["result"] = "ok" };
            store.SetFact("", "account", "deleted", null);
            return new JsonObject { ["result"] = "unwritable" };
        };
    }

    /// <summary>Removes what belongs to an account that the player had deleted.</summary>
    public void ForgetDeleted()
    {
        if (store.Fact("", "account", "deleted") is not { } deleted)
            return;
        store.Forget(deleted.Trim('"'));
        CopyFolder.Erase(store, deleted.Trim('"'));
        store.SetFact("", "account", "id", null);
        store.SetFact("", "account", "deleted", null);
    }

    public void ChangeTo(string id) => store.SetFact("", "account", "id", $"\"{id}\"");

    public void Connect()
    {
        IsSignedIn = true;
        outbox.Send("onFirestoreConnected", "{}");
    }
}
