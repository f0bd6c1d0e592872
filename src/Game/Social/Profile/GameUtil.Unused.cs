using System.Xml;

namespace Zuvivi.Social;

// The game itself doesn't call these.
public static partial class GameUtil
{
    public static bool IsAndroidPlatform() => true;

    public static bool IsIPhonePlatform() => false;

    /// <summary>The platform's number, by which content is chosen.</summary>
    public static int GetPlatform() => 11;

    /// <summary>The player is at home and has never been in a level.</summary>
    public static bool IsFirstGetInGarden() =>
        Game.InAHomeArea && (LevelManager.Instance?.lastEnterLevelInfo.lastEnterLevelID).IsNullOrEmpty();

    /// <summary>Tells the developers when two level maps have the same ground.</summary>
    public static void TryCompareLevelXml(XmlDocument levelXml1, XmlDocument levelXml2)
    {
        var first = GroundOf(levelXml1);
        var second = GroundOf(levelXml2);
        if (
            first is null
            || second is null
            || first.GetAttribute("width") != second.GetAttribute("width")
            || first.GetAttribute("height") != second.GetAttribute("height")
        )
            return;
        var tiles = first.FirstChild?.ChildNodes.Cast<XmlNode>().Select(tile => tile.OuterXml) ?? [];
        var others = second.FirstChild?.ChildNodes.Cast<XmlNode>().Select(tile => tile.OuterXml) ?? [];
        if (tiles.SequenceEqual(others))
            Session.Log.Warning($"{levelXml1.BaseURI} ======= {levelXml2.BaseURI}");

        static XmlElement? GroundOf(XmlDocument map) =>
            map["map"]
                ?.ChildNodes.OfType<XmlElement>()
                .FirstOrDefault(node => node.Name == "layer" && (node.GetAttribute("id") == "1" || node.GetAttribute("name") == "Ground"));
    }

    public static List<GoodsData> ConvertGiftRewardToGoodsData(List<GiftReward>? rewards) =>
        [.. (rewards ?? []).Select(reward => new GoodsData { goodsName = reward.name, goodsCount = reward.num })];
}
