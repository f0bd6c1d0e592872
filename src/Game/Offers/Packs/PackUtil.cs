namespace Zuvivi.Offers;

/// <summary>Helpers that all packs share: showing and granting what they hold.</summary>
public static partial class PackUtil
{
    [Names(ContentKind.Term)]
    public const string OrbLabel = "Script/Gift_OrbRewardsLabel";

    /// <summary>Shows what the player got.</summary>
    public static void ShowRewards(int numOfGems, List<GiftReward>? gifts)
    {
        if (numOfGems > 0 || gifts is { Count: > 0 })
            UIManager.Instance?.OpenUIPanel(
                new UIPanelData_RewardsPanel(numOfGems, gifts, LocalizedText.Get("Dialogs/IAP_Bonus_Objects"), isSpecialShow: true),
                UILayer.PopupNear
            );
    }

    /// <summary>Shows nothing: a single item's purchase has no rewards panel.</summary>
    public static void ShowRewards(string item, int amount, string tipName) { }

    /// <summary>Each reward's name as often as it counts.</summary>
    public static List<string> GetGiftNameList(List<GiftReward> gifts) =>
        [.. gifts.SelectMany(gift => Enumerable.Repeat(gift.name ?? "", Math.Max(gift.num, 0)))];

    public static void DropPackInLevel(PremiumCurrencyPackDefinition pack) =>
        GameRewardHelper.GrantHere(WithGems(pack.Contents, pack.NumberOfGems), OrbLabel, pack.SaveID);

    public static void DropPackInLevel(List<BundleItem> bundleItems, string reason)
    {
        var gifts = new List<GiftReward>();
        int gems = 0;
        int energy = 0;
        foreach (var same in bundleItems.GroupBy(item => item.BundleItemID))
        {
            var type = same.First().Type;
            int amount = same.Sum(item => item.Amount);
            if (same.Key == "gems" || type == BundleItemType.GEM)
                gems += amount;
            else if (type == BundleItemType.ENERGY)
                energy += amount;
            else
                gifts.Add(
                    new GiftReward
                    {
                        name = type switch
                        {
                            BundleItemType.COIN => "gold",
                            BundleItemType.STONE => "stone",
                            _ => same.Key,
                        },
                        num = amount,
                    }
                );
        }
        GameRewardHelper.GrantHere(WithGems(gifts, gems), OrbLabel, reason);
        if (energy > 0)
            DropEnergy(energy, reason);
    }

    public static void DropEnergy(int number, string reason) =>
        GameRewardHelper.GrantHere([new GiftReward("energy", number)], OrbLabel, reason);

    public static DrawnObject? DropItem(string name) => DrawnObject.AddItemToFreeCell(name, "ParticleRoot_ShopBuyImpact", true);

    /// <summary>The summed strength of a pack's event items.</summary>
    public static float GetPackStrength(PremiumCurrencyPackDefinition pack) =>
        pack
            .BundleItems.Where(item =>
                item.BundleItemID is { } id
                && (id.StartsWith("Event_", StringComparison.Ordinal) || id.StartsWith("Ev_", StringComparison.Ordinal))
            )
            .Sum(item => (MatchObjectDefinition.GetDefinition(item.BundleItemID)?.Strength ?? 0) * item.Amount);

    /// <summary>Grants an ordinary paid pack.</summary>
    public static void DropBonusItemsFromGemPack(PremiumCurrencyPackDefinition pack)
    {
        int gems = pack.NumberOfGems * (pack.isDoubleReward ? 2 : 1);
        Currencies.UpdateCurrencyAmount(CurrencyID.Premium, gems, pack.SaveID);
        InnerMetrics.GemsPurchased += gems;
        if (gems > 0)
            EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Premium);
        if (pack.BundleItems.Count > 0)
            GameRewardHelper.GrantPack(
                pack.BundleItems,
                OrbLabel,
                pack.SaveID,
                pack.isDoubleReward ? GrantOptions.Doubled : GrantOptions.None
            );
        else if (pack.GiftRewards.Count > 0)
            GameRewardHelper.GrantAtHome(
                CheckReward(pack.GiftRewards),
                OrbLabel,
                pack.SaveID,
                pack.isDoubleReward ? GrantOptions.Doubled : GrantOptions.None
            );
    }

    /// <summary>Grants the free pack of an event.</summary>
    public static void DropEventPack2(PremiumCurrencyPackDefinition pack)
    {
        using var save = QVSaveLoad.Together();
        CloseAllAndGiveGems(pack);
        Billing.DropBounsItemsFromEventPack(pack);
        EventScorePackManager.Instance.OnPayPackSuccess(pack);
    }

    /// <summary>The rewards without raffle tickets.</summary>
    public static List<GiftReward> CheckReward(List<GiftReward> origin) => origin.FindAll(reward => reward.name != "Icon_ElfRaffleTicket");

    /// <summary>A store's title without what it has in parentheses.</summary>
    public static string OptimizePackName(string name) => name.Split(name.Contains('(') ? '(' : '（')[0];

    /// <summary>Appends the gems, if there are any, to a list of rewards.</summary>
    public static List<GiftReward> WithGems(List<GiftReward> gifts, int gems) =>
        gems > 0 ? [.. gifts, new GiftReward { name = "gems", num = gems }] : gifts;

    /// <summary>The common first step of granting an event pack, paid or free. Its gems are never doubled.</summary>
    internal static void CloseAllAndGiveGems(PremiumCurrencyPackDefinition pack)
    {
        UIManager.Instance?.CloseAllUI(true);
        Currencies.UpdateCurrencyAmount(CurrencyID.Premium, pack.NumberOfGems, pack.SaveID);
        if (pack.NumberOfGems > 0)
            EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Premium);
        QVSaveLoad.SavePlayerData();
    }
}
