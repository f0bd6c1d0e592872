namespace Zuvivi.Player;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class SaveData_BringEventLevel
{
    public static string TempSaveFileName => k_saveFileName + "_TEMP.txt";

    public static string BackupSaveFileName => k_saveFileName + "_BACKUP.txt";
}
