using System.Globalization;

namespace Zuvivi.Social;

// Reward lists, and items whose names change with the season.
public static partial class GameUtil
{
    private static readonly char[] separators = [',', ';', '|'];

    /// <summary>Reads "name,count;name,count". A pair without a count is left out.</summary>
    public static List<GiftReward> GetGiftRewards(string? str)
    {
        var rewards = new List<GiftReward>();
        string[] pieces = str.IsNullOrEmpty() ? [] : str.Split(separators);
        for (int i = 0; i + 1 < pieces.Length; i += 2)
            if (int.TryParse(pieces[i + 1], NumberStyles.Integer, CultureInfo.InvariantCulture, out int count) && count != 0)
                rewards.Add(new GiftReward { name = pieces[i], num = count });
        return rewards;
    }

    /// <summary>Reads "id,amount;id,amount"; an amount that is no number throws.</summary>
    public static List<BundleItem> GetBundleItems(string? bundleStr)
    {
        var items = new List<BundleItem>();
        string[] pieces = bundleStr.IsNullOrEmpty() ? [] : bundleStr.Split(separators, StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i + 1 < pieces.Length; i += 2)
            items.Add(new BundleItem { BundleItemID = pieces[i], Amount = int.Parse(pieces[i + 1], CultureInfo.InvariantCulture) });
        return items;
    }

    public static List<BundleItem> GetBundleItems(Dictionary<string, int>? bundleDict) =>
        [.. (bundleDict ?? []).Select(pair => new BundleItem { BundleItemID = pair.Key, Amount = pair.Value })];

    public static List<GiftReward> ConvertGoodsDataToGiftReward(List<GoodsData>? rewards) =>
        [.. (rewards ?? []).Select(goods => new GiftReward { name = goods.goodsName, num = goods.goodsCount })];

    /// <summary>The item that stands for a name just now: some change with the season or the month.</summary>
    public static string CheckSpecialName(string name) => CheckBattlePassElfName(CheckLeafActivityItem(name));

    public static string CheckLeafActivityItem(string name)
    {
        if (!name.StartsWith("MapleChest_", StringComparison.Ordinal))
            return name;
        var season = LeafActivityManager.Instance.CurActivityType;
        return season == LeafActivityType.NONE ? "Mystery_Egg_X_Chest" : LeafChestConfig.GetLeafChestItemName(season, name);
    }

    public static string CheckBattlePassElfName(string name) => BattlePassElfConfig.GetCurMonthBattlePassElfName(name);
}
