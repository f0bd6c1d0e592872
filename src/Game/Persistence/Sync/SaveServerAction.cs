namespace Zuvivi.Persistence;

/// <summary>Replaces files. A store writes them as text itself: a camp's is long, and need not be held.</summary>
public sealed record SaveServerAction(OrderedDictionary<string, QVSyncObject> Files) : ISyncCommand
{
    public QVKeyValuePair[] Data => [.. Files.Select(static file => new QVKeyValuePair(file.Key, file.Value.WriteToJson()))];

    public SyncCommandType ActionID => SyncCommandType.save;
}
