namespace Zuvivi.Persistence;

/// <summary>Patches files without validating their content.</summary>
public sealed record UnsafePatchServerAction(QVKeyValuePair[] Data) : ISyncCommand
{
    public SyncCommandType ActionID => SyncCommandType.unsafe_patch;
}
