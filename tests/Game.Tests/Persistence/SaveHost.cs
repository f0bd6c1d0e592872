namespace Zuvivi.Tests.Persistence;

/// <summary>Stands for the game's root object, on which the sync manager's routines run.</summary>
internal sealed class SaveHost : Component
{
    /// <summary>Opens the save database and loads what is in it, as the game's start does.</summary>
    public static QVSyncManagerSQLite Open()
    {
        QVSyncManager.SetEnabled(true);
        var manager = new QVSyncManagerSQLite();
        QVSyncManager.CreateInstance(manager, new SceneObject("Game").Add<SaveHost>());
        manager.LoadGameState(_ => { });
        return manager;
    }
}
