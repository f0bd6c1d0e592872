using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>The player as the services know them. Every start signs in without a question.</summary>
internal sealed class Account : IServiceFeature
{
    private readonly ServiceStore store;
    private readonly Outbox outbox;
    private bool signedIn;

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
                return known.Trim('"');
            string made = Guid.NewGuid().ToString("N");
            store.SetFact("", "account", "id", $"\"{made}\"");
            return made;
        }
    }

    public void AddTo(ServiceTable table)
    {
        // Without a copy folder there is no other place to sign in to; the game goes on without a name.
        table.Do("loginGoogle", _ => outbox.Send("onLoginGoogleFailure", ""));
        table.Do("initFirestoreAfterSignIn", _ => Connect());
        table.Do("initializeAndLinkGoogleAfterSignInFacebook", _ => Connect());
        table.Do("initializeAndLinkFacebookAfterSignIn", _ => outbox.Send("onFirestoreConnectError", ""));
        table.Operations["getFirebaseUserId"] = _ => signedIn ? Id : "";
        table.Do("signOutFirestore", _ => signedIn = false);
        table.Do("logoutGoogle", _ => { });
        table.Do("logoutFacebook", _ => { });
        table.Operations["me"] = _ => "";
        table.Do("playerFinder", _ => { });
        // Saved games lie in the copy folder too: without one nothing is written, and there is none to pick.
        table.Do("writeSavedGame", _ => outbox.Send("onSaveGameSuccess", "1"));
        table.Do("showSavedGamesUI", _ => { });
        // The game still works with the account until it has quit.
        table.Functions["admin-delete_data"] = _ =>
        {
            store.SetFact("", "account", "deleted", $"\"{Id}\"");
            return new JsonObject { ["result"] = "ok" };
        };
    }

    /// <summary>Removes what belongs to an account that the player had deleted.</summary>
    public void ForgetDeleted()
    {
        if (store.Fact("", "account", "deleted") is not { } deleted)
            return;
        store.Forget(deleted.Trim('"'));
        store.SetFact("", "account", "id", null);
        store.SetFact("", "account", "deleted", null);
    }

    private void Connect()
    {
        signedIn = true;
        outbox.Send("onFirestoreConnected", "{}");
    }
}
