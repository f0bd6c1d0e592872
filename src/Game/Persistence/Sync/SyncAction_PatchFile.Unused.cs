namespace Zuvivi.Persistence;

/// <summary>Changes a part of a file, for stores that accept that.</summary>
public sealed class SyncAction_PatchFile(string fileId, QVSyncObject patch) : SyncAction(fileId, new QVSyncObject(patch))
{
    public override string Name => "patch";
}
