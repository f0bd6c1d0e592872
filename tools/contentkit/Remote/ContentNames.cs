namespace Zuvivi.Tools.Contents;

/// <summary>Looks the names of a remote value up in the authored content.</summary>
internal sealed class ContentNames(GameContent content) : RemoteCheck
{
    protected override bool IsReward(string name) =>
        content.Items.ContainsKey(name)
        || IsSeasonChest(name)
        || UIUtil.JustifyRewardType(name) != RewardNameType.Template
        || new GoodsData(name, 1).goodsType != GoodsType.Item;

    protected override bool IsTemplate(string name) => content.Files("templates", name + ".xml").Any();

    protected override bool HasPrice(string billingId) => PackPriceCheck.PriceOf(content, billingId) is not null;

    protected override bool IsTerm(string term) => content.Texts["en"].Terms.ContainsKey(term);

    // The game replaces these names with the chests of the running season.
    private bool IsSeasonChest(string name) => name.StartsWith("MapleChest_", StringComparison.Ordinal) && content.Pictures.Contains(name);
}
