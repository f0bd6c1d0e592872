namespace Zuvivi.Social;

/// <summary>The keys of a player's summary card.</summary>
public sealed class SyncData_PlayerMetaData : QVSyncObject
{
    public enum Keys
    {
        VersionCode,
        Date,
        HomeZuviviPower,
        CoinNum,
        GemNum,
        VersionName,
        HomeScore,
        Recovery,
        HomeHealLand,
        GardenName,
        TotalStar,
        UtcDate,
        FbId,
        AppleId,
        LoginReward7DayIdx,
        LastLoginDate,
        UUid,
        Avatar,
        HomeLevelName,
        FirstLoginDate,
        PlayTime,
        OS,
        FirebaseId,
        OverWriteSave,
        UserExtraInfo,
        GoogleId,
        GardenElves,
        ResetEvent,
        AccountFlag,
        HomeScore_Generation,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
