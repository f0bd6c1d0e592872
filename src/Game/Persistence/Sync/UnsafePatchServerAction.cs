namespace Zuvivi.Persistence;

/// <summary>Changes parts of files, without a look at what is there.</summary>
public sealed record UnsafePatchServerAction(QVKeyValuePair[] Data) : ISyncCommand
{
    public SyncCommandType ActionID => SyncCommandType.unsafe_patch;
}
