namespace Zuvivi.Social;

/// <summary>What rankings and profiles show of a player.</summary>
[Pending]
public sealed partial class SaveData_RankUserExtraInfo
{
    public string friendTag = "";
    public int likeCount;
    public int friendCount;

    public static SaveData_RankUserExtraInfo GetSaveDataObject() => new();

    public QVSyncObject Export() => new SyncData_RankUserExtraInfo();

    public void Import(QVSyncObject sync) { }
}
