namespace Zuvivi.Persistence;

/// <summary>Replaces files.</summary>
public sealed record SaveServerAction(QVKeyValuePair[] Data) : ISyncCommand
{
    public SyncCommandType ActionID => SyncCommandType.save;
}
