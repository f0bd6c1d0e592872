namespace Zuvivi.Persistence;

/// <summary>Empties a file.</summary>
public sealed class SyncAction_ClearFile(string fileId) : SyncAction(fileId, new QVSyncObject())
{
    public override string Name => "clear_file";

    public override SyncCommandType ServerActionType => SyncCommandType.clear_file;
}
