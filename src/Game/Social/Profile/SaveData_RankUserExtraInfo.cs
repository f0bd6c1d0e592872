using Keys = Zuvivi.Player.SyncData_RankUserExtraInfo.Keys;

namespace Zuvivi.Social;

/// <summary>What rankings and profiles show of a player. It has a sync form only, and never goes into a save file.</summary>
public sealed partial class SaveData_RankUserExtraInfo : ISyncObject, IBinarySerialization
{
    public string campName = "";
    public string avatarUrl = "";
    public string friendTag = "";
    public int sex;
    public int elfPower;
    public int homeStar;
    public int maxUnlockedLevelIdx;
    public int playGameTime;
    public int likeCount;
    public int friendCount;
    public List<GoodsData>? wonderItems;

    public SaveData_RankUserExtraInfo() { }

    public SaveData_RankUserExtraInfo(Player_BaseInfo info, int likeCount, int friendCount, string friendTag)
    {
        (campName, avatarUrl, sex, wonderItems) = (info.camp_name ?? "", info.profile ?? "", info.Sex, GetDudorov(info.wonderItems));
        (elfPower, homeStar, maxUnlockedLevelIdx, playGameTime) = (
            info.camp_power,
            info.total_stars,
            info.max_unLock_level,
            info.playGameTime
        );
        (this.likeCount, this.friendCount, this.friendTag) = (likeCount, friendCount, friendTag);
    }

    public static List<GoodsData> GetDudorov(string? itemListJson) => WonderList.Parse(itemListJson);

    /// <summary>The player's own record, without tag, likes and friends.</summary>
    public static SaveData_RankUserExtraInfo GetSaveDataObject()
    {
        var user = QVSaveLoad.LoadUserModalPlayer() ?? new();
        int[] snapshot = LocalDB.GetHomeDataBeforeEnterLevel();
        return new()
        {
            campName = user.CampName,
            avatarUrl = user.ProfilePicUrl,
            sex = user.Sex,
            elfPower = Game.InAHomeArea ? DrawnObject.TotalZuviviPower : snapshot[0],
            homeStar = Game.InAHomeArea ? LevelDataManager.TotalStarsEarned : snapshot[6],
            maxUnlockedLevelIdx = LevelManager.Instance?.TryGetUnLockMaxLevel() ?? 0,
            playGameTime = LocalDB.GetUserPlayTime(),
            wonderItems = WonderList.Own() is { Count: > 0 } wonders ? wonders : null,
        };
    }

    public int GetWonderItemCount(string templateName) =>
        wonderItems?.Find(wonder => wonder.goodsName == templateName && wonder.goodsCount > 0)?.goodsCount ?? 0;

    public QVSyncObject Export()
    {
        var sync = new SyncData_RankUserExtraInfo();
        (Keys, object?)[] values =
        [
            (Keys.CampName, campName),
            (Keys.ProfileUrl, avatarUrl),
            (Keys.Sex, sex),
            (Keys.ElfPower, elfPower),
            (Keys.HomeStar, homeStar),
            (Keys.MaxUnlockedLevelIdx, maxUnlockedLevelIdx),
            (Keys.PlayTime, playGameTime),
            (Keys.WonderItems, wonderItems is { Count: > 0 } ? WonderList.ToJson(wonderItems) : null),
            (Keys.tag, friendTag),
            (Keys.likes, likeCount),
            (Keys.friendcount, friendCount),
        ];
        foreach (var (key, value) in values)
            sync.SetValue(key, value);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        (campName, avatarUrl, friendTag) = (
            sync.GetString(Keys.CampName) ?? "",
            sync.GetString(Keys.ProfileUrl) ?? "",
            sync.GetString(Keys.tag) ?? ""
        );
        (sex, elfPower, homeStar) = (sync.GetInt(Keys.Sex), sync.GetInt(Keys.ElfPower), sync.GetInt(Keys.HomeStar));
        (maxUnlockedLevelIdx, playGameTime) = (sync.GetInt(Keys.MaxUnlockedLevelIdx), sync.GetInt(Keys.PlayTime));
        (likeCount, friendCount) = (sync.GetInt(Keys.likes), sync.GetInt(Keys.friendcount));
        if (GetDudorov(sync.GetString(Keys.WonderItems)) is { Count: > 0 } wonders)
            wonderItems = wonders;
    }

    public void Write(QVBinaryWriter writer) { }

    public void Read(QVBinaryReader reader) { }
}
