namespace Zuvivi.Persistence;

// Two files must never be emptied by a save: the camp, and the player's creatures.
public abstract partial class QVSyncManager
{
    public static readonly IReadOnlyList<string> ProtectedFiles = [Level.LevelHomeID, QVSaveLoad.MONSTERS];

    /// <summary>The protection. It can't be switched on while the game's own switch is off.</summary>
    public static bool EnableFileProtection
    {
        get => My.IsProtecting && TolmiraAppConfig.PROGRESS_LOSS_DETECTION_ENABLED;
        set => My.IsProtecting = value && TolmiraAppConfig.PROGRESS_LOSS_DETECTION_ENABLED;
    }

    public static bool IsFileProtected(string fileId) => EnableFileProtection && ProtectedFiles.Contains(fileId);

    public static bool SyncObjectHasData(string fileId, QVSyncObject content) =>
        fileId switch
        {
            QVSaveLoad.MONSTERS => SyncData_OwnedMonsters.HasData(content),
            Level.LevelHomeID => SyncData_Level.HasData(content),
            _ => !content.IsEmpty(),
        };

    public static bool GameStateHasData(string fileId) =>
        Instance is { } manager && SyncObjectHasData(fileId, manager._gameState.GetFile(fileId));

    // Such a save stops the manager, and the game with it. Removing the last elf or the last item is still allowed.
    internal static bool WouldEmptyProtectedFile(string fileId, QVSyncObject content) =>
        IsFileProtected(fileId)
        && !SyncObjectHasData(fileId, content)
        && GameStateHasData(fileId)
        && !(fileId == QVSaveLoad.MONSTERS && OwnedMonsterManager.LastOneHasGone)
        && !(fileId == Level.LevelHomeID && Level.IsCampUsedUp);
}
