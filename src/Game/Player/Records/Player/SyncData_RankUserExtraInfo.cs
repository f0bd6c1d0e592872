namespace Zuvivi.Player;

/// <summary>The keys of what rankings show of a player.</summary>
public sealed class SyncData_RankUserExtraInfo : QVSyncObject
{
    public enum Keys
    {
        CampName,
        ProfileUrl,
        Sex,
        ElfPower,
        HomeStar,
        MaxUnlockedLevelIdx,
        PlayTime,
        WonderItems,
        tag,
        likes,
        friendcount,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
