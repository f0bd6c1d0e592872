namespace Zuvivi.Persistence;

/// <summary>Gives a file a new content.</summary>
public sealed class SyncAction_ReplaceFile : SyncAction
{
    public SyncAction_ReplaceFile(string fileId, QVSyncObject content)
        : this(fileId, new QVSyncObject(content), true) { }

    private SyncAction_ReplaceFile(string fileId, QVSyncObject content, bool isChecked)
        : base(fileId, content)
    {
        if (isChecked && QVSyncManager.WouldEmptyProtectedFile(fileId, content))
        {
            Session.Log.Error("Created a save action that would clear a protected file: " + fileId);
            QVSaveLoad.Steps.Report("ploss_create");
        }
    }

    public override string Name => "replace";

    public override SyncCommandType ServerActionType => SyncCommandType.save;

    /// <summary>An action that takes over a content made for it, without a copy.</summary>
    public static SyncAction_ReplaceFile Taking(string fileId, QVSyncObject made) => new(fileId, made, true);

    /// <summary>An action with content loaded from the store, which bypasses the file protection.</summary>
    public static SyncAction_ReplaceFile Loaded(string fileId, QVSyncObject stored) => new(fileId, stored, false);
}
