namespace Zuvivi.Persistence;

/// <summary>Changes a part of a file without a look at what is there, for stores that accept that.</summary>
public sealed class SyncAction_UnsafePatchFile(string fileId, QVSyncObject patch) : SyncAction(fileId, new QVSyncObject(patch))
{
    public override string Name => "unsafe_patch";

    public override SyncCommandType ServerActionType => SyncCommandType.unsafe_patch;
}
