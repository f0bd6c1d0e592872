namespace Zuvivi.Player;

// The game itself doesn't call these.
public sealed partial class SaveData_InnerMetrics
{
    public static string TempSaveFileName => QVSaveLoad.METRICS + "_TEMP.txt";

    public static string BackupSaveFileName => QVSaveLoad.METRICS + "_BACKUP.txt";
}
