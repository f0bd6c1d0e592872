namespace Zuvivi.Player;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class SaveData_InnerMetrics
{
    public static string TempSaveFileName => QVSaveLoad.METRICS + "_TEMP.txt";

    public static string BackupSaveFileName => QVSaveLoad.METRICS + "_BACKUP.txt";
}
