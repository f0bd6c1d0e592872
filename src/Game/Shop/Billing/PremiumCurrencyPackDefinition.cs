namespace Zuvivi.Shop;

/// <summary>A pack that the publisher's store sells. Its save id names it in the game, its billing id sets its price.</summary>
public sealed partial class PremiumCurrencyPackDefinition
{
    public const string BattlePassPayMoneyID = "battlepass";
    public const string BattlePassPayMoneyID_v2 = "battlepass2";
    public const string BattlePassLastPay_Normal = "battlePassPayOffer_normal";
    public const string BattlePassLastPay_Pay = "battlePassPayOffer_pay";
    public const string UnknownPrice = "???";
    private const int SheetItems = 4;

    /// <summary>The item whose picture stands for the pack.</summary>
    public string? IconTemplate;
    public string? ParticlesOnGotGemsDialog;
    public int SubscriptionDays;

    /// <summary>Its number at the store, as text.</summary>
    public string BillingID = "";
    public string AppleProductID = "";
    public string GooglePlayProductID = "";
    public int NumberOfGems;
    public string DebugAnalyticsStoreItemName = "";
    public bool LimitToOne;
    public bool LimitToOneTimeOneDay;
    public string SaveID = "";
    public float Cost;
    public string SizzleTextLocKey = "";
    public string ValueStampText = "";
    public bool updatedWithRemote;
    public PackProductType ProductType;
    public List<BundleItem> BundleItems = [];

    /// <summary>The first one names the pack's area in the gem shop.</summary>
    public List<string> Tags = [];

    /// <summary>The price to show while the store names none.</summary>
    public string LocalizedCost = "";
    public string LocalizedProductName = "";
    public bool IsCurrencyPack;
    public bool isDoubleReward;

    /// <summary>Granted only when there are no bundle items.</summary>
    public List<GiftReward> GiftRewards = [];

    /// <summary>Discounts select packs by it.</summary>
    public string classifyTag = "";

    /// <summary>0 is on sale, 1 for testers only; -1 for a pack that isn't from the pack sheet.</summary>
    public int PackStatus = -1;
    public string PackType = "";
    public int PackGroup;
    public int PackGroupIndex;

    /// <summary>The percentage on its badge.</summary>
    public int PackWorth;
    public string PackTitle = "";
    public string PackWay = "";
    public int PackLimit;
    public string Original_BillingId = "";
    public string Original_Price = "";

    /// <summary>The live event that sells it; empty for other packs.</summary>
    public string EventName = "";

    /// <summary>An empty pack, outside the catalog.</summary>
    public PremiumCurrencyPackDefinition() { }

    /// <summary>A pack of the sheet, outside the catalog.</summary>
    public PremiumCurrencyPackDefinition(ExcelRow row)
    {
        (BillingID, SaveID, NumberOfGems, Cost) = (row["Billing ID"], row["Save ID"], row["Amount"], row["Cost"]);
        ProductType = row["Type"].String() switch
        {
            "One Time" => PackProductType.OneTime,
            "Subscription" => PackProductType.Subscription,
            _ => PackProductType.Consumable,
        };
        IconTemplate = row["Icon Template"] is { HasValue: true } icon ? icon.String() : null;
        ParticlesOnGotGemsDialog = row["Particle on Buy"] is { HasValue: true } particles ? particles.String() : null;
        (AppleProductID, GooglePlayProductID, DebugAnalyticsStoreItemName) = (row["AppleID"], row["GooglePlayID"], row["Analytics Name"]);
        LimitToOne = LimitToOneTimeOneDay = row["Limite to One?"];
        (SizzleTextLocKey, IsCurrencyPack, SubscriptionDays) = (row["Key - Sizzle"], row["Currency Pack?"], row["Subscription Days"]);
        (classifyTag, ValueStampText) = (row["classifyTag"], row["Value Sticker Multiple"]);
        if (row.HasColumn("Tag"))
            Tags = [.. row["Tag"].StringArray() ?? []];
        for (int i = 1; i <= SheetItems; i++)
            if (row[$"Bundle Item {i}"] is { HasValue: true } item)
                BundleItems.Add(
                    new BundleItem(item, BundleItemType.IN_GAME_ITEM, row[$"Bundle Item {i} Count"] is { HasValue: true } count ? count : 1)
                );
    }

    /// <summary>Enters the catalog, in place of a pack with the same save id.</summary>
    public PremiumCurrencyPackDefinition(
        string saveId,
        string billingId,
        int gems,
        List<GiftReward>? giftRewards,
        string classifyTag,
        float price
    )
        : this(saveId, billingId, gems, new List<BundleItem>(), classifyTag) => (GiftRewards, Cost) = (giftRewards ?? [], price);

    /// <summary>Enters the catalog, in place of a pack with the same save id.</summary>
    public PremiumCurrencyPackDefinition(string saveId, string billingId, int gems, List<RewardItem> rewardItems, string classifyTag)
        : this(
            saveId,
            billingId,
            gems,
            rewardItems.ConvertAll(item => new BundleItem(item.TemplateName, BundleItemType.IN_GAME_ITEM, item.Num)),
            classifyTag
        ) { }

    /// <summary>Enters the catalog, in place of a pack with the same save id.</summary>
    public PremiumCurrencyPackDefinition(string saveId, string billingId, int gems, List<BundleItem> bundleItems, string classifyTag)
    {
        (SaveID, BillingID, NumberOfGems, BundleItems, this.classifyTag) = (saveId, billingId, gems, bundleItems, classifyTag);
        UpdateUserPackIconTemplate();
        DefinitionMap[saveId] = this;
    }

    /// <summary>A pack for once a day, outside the catalog.</summary>
    public PremiumCurrencyPackDefinition(string saveId, string billingId, float price)
    {
        (SaveID, BillingID, Cost, LimitToOneTimeOneDay) = (saveId, billingId, price, true);
        if (!Is("daily"))
            return;
        (LimitToOne, IsCurrencyPack, Tags) = (true, true, ["exchage"]);
        (DebugAnalyticsStoreItemName, SizzleTextLocKey, ParticlesOnGotGemsDialog) = (
            "BONUS Handful of Zuvivi Gems",
            "Misc/Sizzle_1Left",
            "ParticleRoot_GemPurchase"
        );
    }

    public bool IsSubscription => SubscriptionDays > 0;

    public bool IsStarterPack => SaveID == "starter_pack";

    public bool IsAlarmBonus => Is("alarm_bonus_");

    public bool IsEventOffer => SaveID == "event_offer";

    public bool IsTimedBundle => Is("timedbundlechest_");

    public bool IsBattlePassPayID => SaveID is BattlePassPayMoneyID or BattlePassPayMoneyID_v2;

    public bool IsBattlePassLastPayOffer_Normal => SaveID == BattlePassLastPay_Normal;

    public bool IsBattlePassLastPayOffer_Pay => SaveID == BattlePassLastPay_Pay;

    public bool IsAutoChooseShopPay => Is("market_");

    public bool IsInEventPack => Is("event_pack");

    public bool IsPernamentPack => Is(PremiumShopSystem.PermanentCardPrefix);

    /// <summary>It may be bought once a day, and was.</summary>
    public bool IsSoldOutToday => LimitToOneTimeOneDay && ShopSaveManager.IsBuyToday(SaveID, InnerMetrics.FirstSession.ConvertUtcTime());

    /// <summary>What it grants besides gems: its bundle items, or else its gift rewards.</summary>
    public List<GiftReward> Contents =>
        BundleItems.Count > 0
            ? BundleItems.ConvertAll(item => new GiftReward { name = item.BundleItemID, num = item.Amount })
            : [.. GiftRewards];

    public static string GetGemsTemplateName(int amount) =>
        amount switch
        {
            >= 4500 => "PremiumPack_VeryLarge",
            >= 2000 => "PremiumPack_Large",
            >= 600 => "PremiumPack_Medium",
            >= 250 => "PremiumPack_Small",
            >= 100 => "PremiumPack_Tiny",
            _ => "PremiumPack_Handful",
        };

    /// <summary>A pack without an icon gets the pile of its gems, at least the tiny one.</summary>
    public void UpdateUserPackIconTemplate() => IconTemplate ??= GetGemsTemplateName(Math.Max(NumberOfGems, 100));

    public void SetLocalizedNameAndCost(string? cost, string? productName) =>
        (LocalizedCost, LocalizedProductName) = (string.IsNullOrEmpty(cost) ? UnknownPrice : cost, productName ?? "");

    /// <param name="targetCost">The price that it must have, in whole units; 0 for any.</param>
    public bool IsValid(float targetCost) =>
        (targetCost <= 0 || MathF.Round(targetCost) == MathF.Round(Cost)) && (PackStatus == 0 || PackStatus == 1 && GameUtil.IsTestUser());

    private bool Is(string prefix) => SaveID.StartsWith(prefix, StringComparison.Ordinal);
}
