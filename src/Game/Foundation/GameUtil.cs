using System.Xml;

namespace Zuvivi.Foundation;

/// <summary>Small rules of the game that many features share.</summary>
public static partial class GameUtil
{
    /// <summary>The platform's number, by which content is chosen.</summary>
    public static int GetPlatform() => 11;

    public static bool IsAndroidPlatform() => true;

    public static bool IsIPhonePlatform() => false;

    /// <summary>The game state to include in an error report.</summary>
    public static string GetGameBaseInfo()
    {
        string uid = RestoreUtils.firestoreID.IsNullOrEmpty() ? MyUserModel?.Id ?? "" : RestoreUtils.firestoreID;
        return $"appVer:{GameVersionHelper.Instance.GetLocalVersion()},uid:{uid},assetMapVer:{AssetMap.localVersion}"
            + $",remoteAssetMapVer:{AssetMap.remoteVersion},platform:Android,time:{TimeUtils.ToUtcTimeStr(NetworkHelper.ServerUtc)}";
    }

    /// <summary>The records of all levels with that number.</summary>
    public static List<LevelData?> GetLevelByIndex(int index) =>
        [.. (LevelDataManager.LevelIndexInfoDict.GetValueOrDefault(index) ?? []).Where(id => !id.IsNullOrEmpty()).Select(id => LevelDataManager.LevelData[id])];

    public static bool IsLevelEverCompleted(int index) => index == 0 || GetLevelByIndex(index).Exists(level => level is { EverCompleted: true });

    public static bool IsElfPowerAndLevelEnough(int zuviviPower, int levelIndex) =>
        DrawnObject.GetCampZuviviPower() >= zuviviPower && IsLevelEverCompleted(levelIndex);

    /// <summary>The player is at home and has never been in a level.</summary>
    public static bool IsFirstGetInGarden() => Game.InAHomeArea && (LevelManager.Instance?.lastEnterLevelInfo.lastEnterLevelID).IsNullOrEmpty();

    public static void ClearLevelData(LevelData levelData) => ClearLevelData(levelData.LevelID);

    public static void ClearLevelData(string levelID)
    {
        if (QVSaveLoad.LoadLevelStats(levelID) is not null)
            QVSaveLoad.ClearGameData(QVSaveLoad.GetLevelStatsFileName(levelID));
        QVSaveLoad.ClearGameData(levelID);
    }

    public static void ResetLevelData(IEnumerable<LevelData> levelDatas)
    {
        foreach (var level in levelDatas)
        {
            ClearLevelData(level);
            level.NoSaveFile_SetDefaults();
        }
    }

    /// <summary>Opens this game's page in the store; false when the game has none.</summary>
    public static bool OpenGameInterface() => OpenPage("link_store");

    public static bool OpenTwitterCommunity() => OpenPage("link_twitter");

    public static bool OpenGameInterfaceInFacebook() => OpenPage("link_facebook");

    /// <summary>Tells the developers when two level maps have the same ground.</summary>
    public static void TryCompareLevelXml(XmlDocument levelXml1, XmlDocument levelXml2)
    {
        var first = GroundOf(levelXml1);
        var second = GroundOf(levelXml2);
        if (first is null || second is null
            || first.GetAttribute("width") != second.GetAttribute("width") || first.GetAttribute("height") != second.GetAttribute("height"))
            return;
        var tiles = first.FirstChild?.ChildNodes.Cast<XmlNode>().Select(tile => tile.OuterXml) ?? [];
        var others = second.FirstChild?.ChildNodes.Cast<XmlNode>().Select(tile => tile.OuterXml) ?? [];
        if (tiles.SequenceEqual(others))
            Session.Log.Warning($"{levelXml1.BaseURI} ======= {levelXml2.BaseURI}");

        static XmlElement? GroundOf(XmlDocument map) => map["map"]?.ChildNodes.OfType<XmlElement>()
            .FirstOrDefault(node => node.Name == "layer" && (node.GetAttribute("id") == "1" || node.GetAttribute("name") == "Ground"));
    }

    /// <summary>Reads a JSON file; a missing one throws.</summary>
    public static void ReadFromJson<T>(string path, out T? data) => data = Json.Read<T>(File.ReadAllText(path));

    public static void WriteToJson<T>(string path, T data) => File.WriteAllText(path, Json.Write(data) + Environment.NewLine);

    // The pages are settings: a build without one has no such link.
    private static bool OpenPage(string setting) => RemoteConfig.Instance.TryGetRemoteConfig(setting) is { Length: > 0 } page && Application.OpenLink(page);
}
