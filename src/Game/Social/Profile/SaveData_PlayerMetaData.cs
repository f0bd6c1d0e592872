using System.Globalization;
using Keys = Zuvivi.Social.SyncData_PlayerMetaData.Keys;

namespace Zuvivi.Social;

/// <summary>A summary card of a player. It has a sync form only, and the game doesn't save it.</summary>
public sealed class SaveData_PlayerMetaData : ISyncObject, IBinarySerialization
{
    private const string DateFormat = "yyyyMMddHHmmss";
    private const string FirstLoginKey = LocalDB.FIRST_LOGIN_DATE;
    private const string LastLoginKey = LocalDB.LAST_LOGIN_DATE;

    public int versionCode;
    public int homeZuviviPower;
    public int coinNum;
    public int gemNum;
    public int homeHealLand;
    public int totalStar;
    public int loginReward7DayIdx;
    public int playTime;
    public int resetEventTag;
    public long homeScore;
    public DateTime date;
    public DateTime utcDate;
    public DateTime lastLoginDate;
    public DateTime firstLoginDate;
    public string? versionName;
    public string? gardenName;
    public string? fbId;
    public string? appleId;
    public string? googleID;
    public string? firebaseId;
    public string? uuid;
    public string? avatarUrl;
    public string? homeLevelName;
    public string? osStr;
    public string? gardenElves;
    public bool recoveryData;
    public bool overWriteSave;
    public bool accountFlag;
    public SaveData_RankUserExtraInfo? userExtraInfo;

    /// <summary>The player's own card: importing it updates the first login and the play time on this computer.</summary>
    public bool isSelf = true;

    public static SaveData_PlayerMetaData GetSaveDataObject()
    {
        bool isHome = Game.InAHomeArea;
        int[] snapshot = LocalDB.GetHomeDataBeforeEnterLevel();
        var now = Session.Clock.LocalNow;
        GameUtil.GetUserUid(out string uid);
        return new()
        {
            versionCode = int.TryParse(NorvikSdk.GetConfig(8), CultureInfo.InvariantCulture, out int code) ? code : 0,
            versionName = NorvikSdk.GetConfig(9),
            date = now,
            utcDate = Session.Clock.UtcNow,
            coinNum = Currencies.Emblems,
            gemNum = Currencies.Premium,
            homeZuviviPower = isHome ? DrawnObject.TotalZuviviPower : snapshot[0],
            homeScore = isHome ? Level.TryGetCampHighScore() : LocalDB.GetHomeScoreBeforeEnterLevel(),
            homeHealLand = isHome ? Level.TryGetCampHealLand() : snapshot[2],
            gardenName = GameUtil.GetMyCampName(),
            totalStar = LevelDataManager.TotalStarsEarned,
            fbId = LocalDB.fbID,
            appleId = LocalDB.appleID,
            googleID = LocalDB.googleID,
            loginReward7DayIdx = LocalDB.loginReward7DayIdx,
            lastLoginDate = Preferences.Has(LastLoginKey) ? ParseDate(Preferences.GetText(LastLoginKey), out _) : now,
            firstLoginDate = Preferences.Has(FirstLoginKey) ? ParseDate(Preferences.GetText(FirstLoginKey), out _) : now,
            uuid = uid,
            avatarUrl = GameUtil.GetMyAvatar(),
            homeLevelName =
                Game.CurrentLevel is null ? null
                : isHome ? Game.CurrentLevelID
                : "InLevel",
            playTime = LocalDB.GetUserPlayTime(),
            osStr = System.Runtime.InteropServices.RuntimeInformation.OSDescription,
            firebaseId = LocalDB.firebaseID,
            userExtraInfo = SaveData_RankUserExtraInfo.GetSaveDataObject(),
        };
    }

    public QVSyncObject Export()
    {
        var sync = new SyncData_PlayerMetaData();
        (Keys, object?)[] values =
        [
            (Keys.VersionCode, versionCode),
            (Keys.Date, Text(date)),
            (Keys.HomeZuviviPower, homeZuviviPower),
            (Keys.CoinNum, coinNum),
            (Keys.GemNum, gemNum),
            (Keys.VersionName, versionName),
            (Keys.HomeScore, homeScore),
            (Keys.Recovery, recoveryData),
            (Keys.HomeHealLand, homeHealLand),
            (Keys.GardenName, gardenName),
            (Keys.TotalStar, totalStar),
            (Keys.UtcDate, Text(utcDate)),
            (Keys.FbId, fbId),
            (Keys.AppleId, appleId),
            (Keys.LoginReward7DayIdx, loginReward7DayIdx),
            (Keys.LastLoginDate, Text(lastLoginDate)),
            (Keys.UUid, uuid),
            (Keys.Avatar, avatarUrl),
            (Keys.HomeLevelName, homeLevelName),
            (Keys.FirstLoginDate, Text(firstLoginDate)),
            (Keys.PlayTime, playTime),
            (Keys.OS, osStr),
            (Keys.FirebaseId, firebaseId),
            (Keys.OverWriteSave, overWriteSave),
            (Keys.GoogleId, googleID),
            (Keys.GardenElves, gardenElves),
            (Keys.ResetEvent, resetEventTag),
            (Keys.AccountFlag, accountFlag),
        ];
        foreach (var (key, value) in values)
            if (value is not null)
                sync.SetValue(key, value);
        if (userExtraInfo is not null)
            sync.SetValue(Keys.UserExtraInfo, userExtraInfo.Export());
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        (versionCode, versionName) = (sync.GetInt(Keys.VersionCode), sync.GetString(Keys.VersionName));
        (date, utcDate) = (ParseDate(sync.GetString(Keys.Date), out _), ParseDate(sync.GetString(Keys.UtcDate), out _));
        (coinNum, gemNum, totalStar) = (sync.GetInt(Keys.CoinNum), sync.GetInt(Keys.GemNum), sync.GetInt(Keys.TotalStar));
        (homeZuviviPower, homeScore, homeHealLand) = (
            sync.GetInt(Keys.HomeZuviviPower),
            sync.GetLong(Keys.HomeScore),
            sync.GetInt(Keys.HomeHealLand)
        );
        (recoveryData, gardenName) = (sync.GetBool(Keys.Recovery), sync.GetString(Keys.GardenName));
        (fbId, appleId) = (sync.GetString(Keys.FbId), sync.GetString(Keys.AppleId));
        if (sync.HasKey(Keys.LoginReward7DayIdx))
            (loginReward7DayIdx, lastLoginDate) = (
                sync.GetInt(Keys.LoginReward7DayIdx),
                ParseDate(sync.GetString(Keys.LastLoginDate), out _)
            );
        uuid = sync.GetString(Keys.UUid) ?? uuid;
        avatarUrl = sync.GetString(Keys.Avatar) ?? avatarUrl;
        homeLevelName = sync.GetString(Keys.HomeLevelName) ?? homeLevelName;
        osStr = sync.GetString(Keys.OS) ?? osStr;
        firebaseId = sync.GetString(Keys.FirebaseId) ?? firebaseId;
        googleID = sync.GetString(Keys.GoogleId) ?? googleID;
        gardenElves = sync.GetString(Keys.GardenElves) ?? gardenElves;
        overWriteSave = sync.HasKey(Keys.OverWriteSave) ? sync.GetBool(Keys.OverWriteSave) : overWriteSave;
        accountFlag = sync.HasKey(Keys.AccountFlag) ? sync.GetBool(Keys.AccountFlag) : accountFlag;
        resetEventTag = sync.HasKey(Keys.ResetEvent) ? sync.GetInt(Keys.ResetEvent) : resetEventTag;
        ImportTimes(sync);
        ImportExtras(sync);
    }

    public void Write(QVBinaryWriter writer) { }

    public void Read(QVBinaryReader reader) { }

    private static string Text(DateTime time) => time.ToString(DateFormat, CultureInfo.InvariantCulture);

    /// <param name="stored">The date as the preferences keep it; none when the text is no date, which then is the zero date.</param>
    private static DateTime ParseDate(string? text, out string? stored)
    {
        if (DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var time))
            stored = time.ToString(CultureInfo.InvariantCulture);
        else
            stored = DateTime.TryParseExact(text, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out time)
                ? Text(time)
                : null;
        return time;
    }

    private void ImportTimes(QVSyncObject sync)
    {
        if (sync.HasKey(Keys.FirstLoginDate))
        {
            firstLoginDate = ParseDate(sync.GetString(Keys.FirstLoginDate), out string? stored);
            if (isSelf && stored is not null)
                Preferences.SetText(FirstLoginKey, stored);
        }
        if (!sync.HasKey(Keys.PlayTime))
            return;
        playTime = sync.GetInt(Keys.PlayTime);
        if (isSelf)
            LocalDB.UpdateUserPlayTime(playTime);
    }

    private void ImportExtras(QVSyncObject sync)
    {
        if (!sync.TryGetNested(Keys.UserExtraInfo, out var extras))
            return;
        userExtraInfo = new SaveData_RankUserExtraInfo();
        userExtraInfo.Import(extras);
        if (sync.GetString("tag") is { } tag)
            userExtraInfo.friendTag = tag;
        if (sync.HasKey("likes"))
            userExtraInfo.likeCount = sync.GetInt("likes");
        if (sync.HasKey("friendcount"))
            userExtraInfo.friendCount = sync.GetInt("friendcount");
    }
}
