namespace Zuvivi.Ads;

// Items, currencies, chests and the basic shops.
public static partial class QVAnalyticsHelper
{
    public static string getCurrencyStrValue(CurrencyID currency) =>
        currency switch
        {
            CurrencyID.Emblems => "coin",
            CurrencyID.Stone => "stone",
            CurrencyID.Premium => "gem",
            CurrencyID.Energy => "energy",
            CurrencyID.Life => "hearts",
            CurrencyID.Rewarded => "rewarded",
            _ => "",
        };

    public static string ConvertSpendType(EnumEconSpendType type) =>
        type switch
        {
            EnumEconSpendType.EVENT_FINAL_ITEM => "final_item",
            EnumEconSpendType.PLAY_SCORE_ATTACK => "score_attack",
            EnumEconSpendType.BOOSTER_PURCHASE => "booster",
            EnumEconSpendType.SPINNER_STANDARD => "standard_spinner",
            EnumEconSpendType.SPINNER_PREMIUM => "premium_spinner",
            _ => type.ToString().ToLowerInvariant(),
        };

    public static void SendLevelRewardEvent(
        string levelID,
        MatchObjectDefinition? definition,
        long itemIID,
        bool takeHome,
        CurrencyID currency,
        int price
    ) =>
        Send("level_reward", e =>
            e.Add("level", levelID)
                .Add("taken", takeHome)
                .Add("currency", getCurrencyStrValue(currency))
                .Add("price", price)
                .Common()
                .addItemFields(definition, itemIID)
        );

    /// <summary>Sends "econ_spend" and then "spend_virtual_currency". An empty level id stands for the loaded level.</summary>
    public static void SendEconSpendEvent(
        CurrencyID currency,
        int amount,
        EnumEconSpendType spendType,
        string? levelID,
        MatchObjectDefinition? definition,
        long itemIID = -1,
        string? objectName = null,
        string? objectFID = null
    )
    {
        var (currencyName, type) = (getCurrencyStrValue(currency), ConvertSpendType(spendType));
        Send("econ_spend", e =>
            e.Add("currency", currencyName)
                .Add("type", type)
                .Add("level", levelID.IsNullOrEmpty() ? Game.CurrentLevelID : levelID)
                .Add("amount", amount)
                .Common()
                .addItemFields(definition, itemIID, objectName, objectFID)
        );
        Spend_Virtual_Currency(
            amount,
            currencyName,
            type,
            new AnalyticsEvent().addItemFields(definition, itemIID, objectName, objectFID).Data
        );
    }

    public static void Spend_Virtual_Currency(int amount, string currencyName, string spendType, Dictionary<string, string>? itemFields) =>
        Send("spend_virtual_currency", e =>
            e.Add("value", amount)
                .Add("virtual_currency_name", currencyName)
                .Add("direcion", spendType)
                .AddAll(itemFields)
                .Add("roleId", RoleId)
        );

    public static void SendStoreFunnelEvent(
        string storeType,
        string eventType,
        MatchObjectDefinition? definition,
        long itemIID,
        string screen
    ) =>
        Send("store_funnel", e =>
            e.Add("store_type", storeType).Add("type", eventType).Add("screen", screen).Common().addItemFields(definition, itemIID)
        );

    public static void SendStoreFunnelIAPEvent(
        string storeType,
        string eventType,
        PremiumCurrencyPackDefinition? pack,
        string screen,
        string? transactionId = null
    ) =>
        Send("store_funnel", e =>
            e.Add("store_type", storeType)
                .Add("type", eventType)
                .Add("screen", screen)
                .AddIf(!transactionId.IsNullOrEmpty(), "transaction_id", transactionId)
                .Common()
                .addPackFields(pack)
        );

    public static void SendDiscoverEvent(string levelID, MatchObjectDefinition definition, ulong guid) =>
        Send("discover", e => e.Add("level", levelID).Common().addItemFields(definition, unchecked((long)guid)));

    public static void SendRewardClaimEvent(string items, string step) =>
        Send("claim_rewards", e => e.Add("payload", items).Add("step", step).Common());

    public static void TrackCurrencyChange(string currencyId, string symbol, string amount, string reason) =>
        SendInfo("currency_change", e => e.AddCurrency(currencyId, symbol, amount, reason));

    public static void TrackCurrencySet(string currencyId, string symbol, string amount, string reason) =>
        SendInfo("currency_set", e => e.AddCurrency(currencyId, symbol, amount, reason));

    public static void TrackBillingInfo(PremiumCurrencyPackDefinition? packDef, string usdPrice) =>
        SendPurchase("billing_info", packDef, usdPrice);

    public static void TrackFirstPurchase(PremiumCurrencyPackDefinition? packDef, string usdPrice) =>
        SendPurchase(AdjustEvents.FirstPurchase, packDef, usdPrice);

    public static void pay_fulfill_fail(int payId, string? payload) =>
        Send(
            "pay_fulfill_fail",
            e => e.Add("label", payId).AddIf(!payload.IsNullOrEmpty(), "payload", payload),
            "[pay_fulfill_fail] error!"
        );

    public static void TrackNormalShopInfo(string shopType, string itemName, string costType, int cost) =>
        SendInfo("normal_shop_info", e =>
            e.Add("shop_type", shopType).Add("item_name", itemName).Add("cost_type", costType).Add("cost_amount", cost).Common()
        );

    public static void TrackNormalTimeShopProgress(int progress) =>
        SendInfo("normal_time_shop_progress", e => e.Add("progress", progress).Common());

    public static void TrackPremiumLandInfo1(string premiumLandId, string action) =>
        SendInfo("exland_info_1", e => e.Add("land_id", premiumLandId).Add("action", action).Common());

    public static void TrackPremiumLandInfo2(string landInfo) => SendInfo("exland_info_2", e => e.Add("land_info", landInfo).Common());

    /// <summary>-1 stands for a slot or cooldown that doesn't apply.</summary>
    public static void SendRewardChestEvent(string chestType, string step, string chestId, int chestRoomSlot, int cooldown) =>
        Send("reward_chests", e =>
            e.Add("chest_type", chestType)
                .Add("step", step)
                .Add("chest_id", chestId)
                .Add("chest_slot", chestRoomSlot)
                .Add("chest_cooldown", cooldown)
                .Common()
        );

    public static void TrackDailyChest(string action) => SendInfo("daily_chest", e => e.Add("action", action).Common());

    public static void TrackChestRoomInfo(string action) => SendInfo("chest_room_info", e => e.Add("action", action).Common());

    public static void OpenBox_ReduceGem(string templateName, int originGem, int newGem) =>
        SendInfo("OpenBox_ReduceGem", e => e.Add("itemName", templateName).Add("originGem", originGem).Add("newGem", newGem).Common());

    public static void TrackOpenElvesBook() => SendInfo("elves_book_open", e => e.Common());

    public static void ElvesBookUnlock_BuyElves(string templateName) =>
        SendInfo("ElvesBookUnlock_BuyElves", e => e.Add("itemName", templateName).Common());

    public static void TrackOpenIllustratedBook() => SendInfo("illustrated_book_open", e => e.Common());

    public static void TrackIllustratedBookInfo(string type) =>
        SendInfo("illustrated_book_collected", e => e.Add("type_chain", type).Common());

    private static void SendPurchase(string name, PremiumCurrencyPackDefinition? pack, string usdPrice)
    {
        if (pack is not null)
            SendInfo(name, e => e.Add("save_id", pack.SaveID).Add("billing_id", pack.BillingID).Add("usd_price", usdPrice).Common());
    }

    private static void AddCurrency(this AnalyticsEvent e, string currencyId, string symbol, string amount, string reason) =>
        e.Add("currency_id", currencyId).Add("symbol", symbol).Add("amount", amount).Add("reason", reason).Common();

    /// <summary>The name and the chain's name are used for an item without a definition.</summary>
    private static AnalyticsEvent addItemFields(
        this AnalyticsEvent e,
        MatchObjectDefinition? definition,
        long itemIID,
        string? name = null,
        string? fid = null
    ) =>
        definition is null
            ? e.Add("item", name ?? "")
                .Add("item_level", -1)
                .Add("item_fid", name.IsNullOrEmpty() ? "" : fid ?? "")
                .Add("item_iid", -1)
                .Add("item_id", "")
                .Add("item_co", -1)
            : e.Add("item", WithoutSpaces(definition.EnglishName))
                .Add("item_level", definition.ItemLevel)
                .Add("item_fid", WithoutSpaces(definition.EnglishChainName))
                .Add("item_iid", itemIID)
                .Add("item_id", definition.TemplateName ?? "")
                .Add("item_co", definition.ChainPosition);

    private static void addPackFields(this AnalyticsEvent e, PremiumCurrencyPackDefinition? pack) =>
        e.Add("item", WithoutSpaces(pack?.DebugAnalyticsStoreItemName))
            .Add("item_level", pack is null ? -1 : 0)
            .Add("item_fid", pack is null ? "" : "PremiumCurrencyPack")
            .Add("item_iid", -1);

    private static string WithoutSpaces(string? text) => text?.Replace(" ", "", StringComparison.Ordinal) ?? "";
}
