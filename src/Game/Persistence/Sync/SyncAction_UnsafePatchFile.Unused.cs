namespace Zuvivi.Persistence;

/// <summary>Patches a file without validating its content, for stores that accept that.</summary>
public sealed class SyncAction_UnsafePatchFile(string fileId, QVSyncObject patch) : SyncAction(fileId, new QVSyncObject(patch))
{
    public override string Name => "unsafe_patch";

    public override SyncCommandType ServerActionType => SyncCommandType.unsafe_patch;
}
