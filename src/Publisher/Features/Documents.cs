namespace Zuvivi.Publisher;

/// <summary>The player's documents, one JSON object for each collection, kept as the game writes them.</summary>
internal sealed class Documents(ServiceSetup setup, ServiceStore store, Outbox outbox, Account account, RemoteValues remote)
    : IServiceFeature
{
    private readonly HashSet<string> watched = [];

    /// <summary>A document of the player was changed.</summary>
    public event Action? Changed;

    /// <summary>The same, with the document's collection.</summary>
    public event Action<string>? Written;

    /// <summary>The game has uploaded a whole document of this collection.</summary>
    public event Action<string>? Uploaded;

    /// <summary>The copy that a collection is read from; null for the own documents.</summary>
    public Func<string, AccountCopy?> Source { get; set; } = _ => null;

    public void AddTo(ServiceTable table)
    {
        table.Do("readFirestore", arguments =>
        {
            string collection = arguments.Text(0);
            if (arguments.Count > 1)
                Answer("onFirestoreReadData", $"{collection}|{arguments.Text(1)}", Shared(collection, arguments.Text(1)));
            else
                Answer("onFirestoreReadData", collection, Read(collection));

            string? Read(string name)
            {
                table.BeforeRead.GetValueOrDefault(name)?.Invoke();
                return Source(name) is { } copy ? copy.Documents.GetValueOrDefault(name) : store.Document(account.Id, name);
            }
        });
        table.Do("setFirestore", arguments =>
        {
            string collection = arguments.Text(0);
            if (!ServiceJson.IsObject(arguments.Text(1)))
            {
                Refuse(collection);
                return;
            }
            Keep(collection, arguments.Text(1));
            Uploaded?.Invoke(collection);
            outbox.Send("onFirestoreSetSuccess", collection);
            TellWatcher(collection);
        });
        // The second argument is a tag that comes back: there is one document in a collection.
        table.Do("updateFirestore", arguments =>
        {
            if (Merge(arguments.Text(0), arguments.Text(2)))
                outbox.Send("onFirestoreUpdateSuccess", $"{arguments.Text(0)}|{arguments.Text(1)}");
            TellWatcher(arguments.Text(0));
        });
        table.Do("mergeFirestore", arguments =>
        {
            Merge(arguments.Text(0), arguments.Text(1));
            TellWatcher(arguments.Text(0));
        });
        table.Do("snapshotFirestore", arguments =>
        {
            watched.Add(arguments.Text(0));
            TellWatcher(arguments.Text(0));
        });
    }

    /// <summary>Writes a document from the services' side.</summary>
    public void Set(string collection, string json)
    {
        Keep(collection, json);
        TellWatcher(collection);
    }

    private void Keep(string collection, string json)
    {
        if (store.Document(account.Id, collection) == json)
            return;
        store.SetDocument(account.Id, collection, "", json);
        Written?.Invoke(collection);
        Changed?.Invoke();
    }

    // Documents of the publisher, the same for every player: they are stored among the remote values.
    private string? Shared(string collection, string name) =>
        remote.Find($"{collection}/{name}") ?? store.Document(account.Id, collection, name);

    private bool Merge(string collection, string json)
    {
        if (ServiceJson.Object(json) is not { } changes)
        {
            Refuse(collection);
            return false;
        }
        var document = ServiceJson.Object(store.Document(account.Id, collection)) ?? [];
        foreach (var (name, member) in changes)
            document[name] = member?.DeepClone();
        Keep(collection, ServiceJson.Write(document));
        return true;
    }

    private void TellWatcher(string collection)
    {
        if (watched.Contains(collection))
            Answer("onFirestoreSnapshot", collection, store.Document(account.Id, collection));
    }

    // An absent document is an empty one, with its name: the game waits for each that it asked for.
    private void Answer(string message, string name, string? json) =>
        outbox.Send(message, $"{name}|{ServiceJson.WithoutBars(json ?? "{}")}");

    private void Refuse(string collection) => setup.Report($"The document \"{collection}\" was not written: this is no JSON object.");
}
