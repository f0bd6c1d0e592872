namespace Zuvivi.Player;

// The game itself doesn't call these.
public sealed partial class SaveData_BringHome
{
    public static string TempSaveFileName => k_saveFileName + "_TEMP.txt";

    public static string BackupSaveFileName => k_saveFileName + "_BACKUP.txt";
}
