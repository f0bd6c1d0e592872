namespace Zuvivi.Persistence;

/// <summary>Deletes the player's files from the data folder. The services delete the account's rows themselves.</summary>
public static class PlayerDataEraser
{
    // By name, since the folder may be one in which the player keeps other things too. The database's marker goes first:
    // left alone, it would report the deletion as damage.
    private static readonly string[] patterns =
    [
        QVSyncManagerSQLite.DB_NAME + ".used",
        QVSyncManagerSQLite.DB_NAME + ".db*",
        "preferences.json*",
        "save_1*",
        "moved_save_*",
        "unreadable",
        "letters",
        "events.log",
        "events.old.log",
        "last-error.txt",
        "services.unreadable-*",
        "services.db.damaged",
        "services.db.new",
        "services.last.db*",
    ];

    /// <summary>Runs every step even if others fail, and returns the names of what is left.</summary>
    public static List<string> EraseAll()
    {
        var left = new List<string>();
        Try("preferences", static () =>
        {
            Preferences.StopSaving();
            PersistencyService.Instance.DeleteAll();
            Preferences.DeleteAll();
        });
        Try(QVSyncManagerSQLite.DB_NAME, static () => (QVSyncManager.Instance as QVSyncManagerSQLite)?.CloseForDeletion());
        Try("saves", () =>
        {
            var saves = QVSaveLoad.localManager;
            if (!QVFileHandler.ExistsFolder(saves.GetSavePath()))
                return;
            saves.DeleteAllBinaryFiles();
            // That call only logs its failures.
            left.AddRange(saves.SaveFiles().Select(static path => Path.GetFileName(path)));
        });
        Try(DataFolder.Path, () =>
        {
            foreach (var entry in patterns.SelectMany(new DirectoryInfo(DataFolder.Path).GetFileSystemInfos))
                Try(entry.Name, () => Session.Of<Disk>().Delete(entry));
        });
        return left;

        void Try(string name, Action step)
        {
            try
            {
                step();
            }
            catch (Exception e)
            {
                Session.Log.Warning($"{name} couldn't be deleted: {e.Message}");
                left.Add(name);
            }
        }
    }

    /// <summary>Deletes a file or folder. Tests replace it with one that fails.</summary>
    internal sealed class Disk
    {
        public Action<FileSystemInfo> Delete = static entry =>
        {
            if (entry is DirectoryInfo folder)
                folder.Delete(recursive: true);
            else
                entry.Delete();
        };
    }
}
