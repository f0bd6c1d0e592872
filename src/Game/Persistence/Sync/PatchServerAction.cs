namespace Zuvivi.Persistence;

/// <summary>Changes parts of files.</summary>
public sealed record PatchServerAction(QVKeyValuePair[] Data) : ISyncCommand
{
    public SyncCommandType ActionID => SyncCommandType.patch;
}
