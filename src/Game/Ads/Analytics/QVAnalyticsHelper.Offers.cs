/*
 * Reports offers, shop packs, payment cards, funds, chests and spending activities as analytics
 * events. Callers pass plain values, pack definitions or GiftReward lists, which are turned into
 * fields inside a callback given to Send or SendInfo. Optional fields depend on the action text,
 * which is compared exactly, so a misspelt action loses its fields without an error. Lists become
 * either numbered fields or one text made by RewardList.
 */
namespace Zuvivi.Ads;

// Packs, stores, cards and the spending activities.
public static partial class QVAnalyticsHelper
{
    /// <summary>
    /// The chest id is lowercased by invariant rules, so the device's language does not change it:
    /// "Chest_A" becomes "chest_a". It must not be null.
    /// </summary>
    public static void SendTimedBundleEvent(string offerType, string step, string chestId, double cooldown) =>
        Send("offers", e =>
            e.Add("offer_type", offerType)
                .Add("step", step)
                .Add("chest_id", chestId.ToLowerInvariant())
                .Add("chest_cooldown", cooldown)
                .Common()
        );

    /// <summary>
    /// The keys differ from the parameter names: the save id goes under "catalog" and the pay id
    /// under "label".
    /// </summary>
    public static void SendHomepackUserPackageClick(string saveID, string payID) =>
        Send("special_offer_clicked", e => e.Add("catalog", saveID).Add("label", payID).Common());

    public static void BuyAutoChooseShopPack(PremiumCurrencyPackDefinition? packDef)
    {
        // Without a pack there is nothing to describe, so no event is sent at all.
        if (packDef is null)
            return;
        // Each bundled item gives two fields sharing a number that is one above its index, so the
        // first item is Item_1 with Count_1. Keep both on the same number, or item and amount can
        // no longer be matched.
        Send(
            "auto_choose_shop",
            e =>
                e.Add("label", packDef.BillingID)
                    .Add("gems", packDef.NumberOfGems)
                    .AddEach(packDef.BundleItems, (item, i) => e.Add($"Item_{i + 1}", item.BundleItemID).Add($"Count_{i + 1}", item.Amount))
                    .Common(),
            "[BuyAutoChooseShopPack] TrackEvent error!"
        );
    }

    /// <summary>
    /// The billing id is left out when null or empty, so an event without it describes an action
    /// that named no product.
    /// </summary>
    public static void TrackBillStatistics(string page, ActionType action, string title, string? billingID = null) =>
        Send("billing_statistics", e =>
            e.Add("page", page).Add("action", action).AddIf(!billingID.IsNullOrEmpty(), "billingID", billingID).Add("title", title).Common()
        );

    /// <summary>
    /// isFreshVerson is spelt this way in the field key too, here and in the diamond events;
    /// correcting it in one place would split the data over two keys.
    /// </summary>
    public static void CumulativeReward(int phase, bool isFreshVerson) =>
        SendInfo("cumulativePayment_reward", e => e.Add("phase", phase).Add("isFreshVerson", isFreshVerson).Common());

    /// <summary>The type is the event's name.</summary>
    public static void CumulativeAndDiamondInfo_Common(string typeName, bool isFreshVerson) =>
        SendInfo(typeName, e => e.Add("isFreshVerson", isFreshVerson).Common());

    /// <summary>
    /// The number of draws arrives as text and the free flag as an integer; both are passed on
    /// without conversion.
    /// </summary>
    public static void DiamondDepleteDrawInfo(string drawTimes, int scoreUsed, int isFreeInt, bool isFreshVerson) =>
        SendInfo("diamondDeplete_draw", e =>
            e.Add("DrawTimes", drawTimes).Add("scoreUsed", scoreUsed).Add("isFree", isFreeInt).Add("isFreshVerson", isFreshVerson).Common()
        );

    /// <summary>
    /// Name and amount are merged into one text, so 5 of "gem" is sent as "gem x 5".
    /// </summary>
    public static void DiamondDepleteDrawResultInfo(GiftReward result, bool isFreshVerson) =>
        SendInfo("diamondDepleteDrawResultInfo", e =>
            e.Add("result", $"{result.name} x {result.num}").Add("isFreshVerson", isFreshVerson).Common()
        );

    public static void DiamondReward(int phase, bool isFreshVerson) =>
        SendInfo("diamondDeplete_reward", e => e.Add("phase", phase).Add("isFreshVerson", isFreshVerson));

    public static void ActivityDiamondStore(string action, string? itemId = null, int times = 0, int cost = 0)
    {
        // Buying and refreshing both cost something, so they share times and cost; only buying has
        // an item. An action such as "open" is sent alone, even if the caller passes the other
        // values.
        bool isPaid = action is "buy" or "refresh";
        SendInfo("activity_diamond_store", e =>
            e.Add("action", action)
                .AddIf(action == "buy", "item_id", itemId)
                .AddIf(isPaid, "times", times)
                .AddIf(isPaid, "cost", cost)
                .Common()
        );
    }

    /// <summary>
    /// good_id is present in every such event, as an empty text when there is no item, in contrast
    /// to the AddIf fields, which are left out.
    /// </summary>
    public static void NewPushPack(string packKey, string action, string? goodId = null) =>
        SendInfo("new_push_pack", e => e.Add("pack_key", packKey).Add("action", action).Add("good_id", goodId ?? "").Common());

    /// <summary>
    /// The save id goes with every action but "unlock". Items are listed only for "buy": other
    /// actions hand AddEach null, as a buy without items also does. The first item, 5 of "gem",
    /// becomes item_1 with "gem-5".
    /// </summary>
    public static void FreeChoiceStore(string action, string? saveId = null, IEnumerable<GiftReward>? items = null) =>
        SendInfo("free_choice_store", e =>
            e.Add("action", action)
                .AddIf(action != "unlock", "save_id", saveId)
                .AddEach(action == "buy" ? items : null, (item, i) => e.Add($"item_{i + 1}", $"{item.name}-{item.num}"))
                .Common()
        );

    /// <summary>
    /// The rewards go into a single field as one text, in the same form as the event coin draw
    /// results.
    /// </summary>
    public static void PurchasedTimedChestReward(IEnumerable<GiftReward> rewards) =>
        SendInfo("purchasedTimedChestReward", e => e.Add("reward", RewardList(rewards)).Common());

    public static void OpenTimeChoiceChest(string chestName) =>
        SendInfo("open_TimeChoiceChest", e => e.Add("chestType", chestName).Common());

    /// <summary>
    /// The time is turned into text by TimeUtils before it is added, the same way as the start time
    /// of a payment card.
    /// </summary>
    public static void CreateTimeChoiceChest(string chestName, DateTime createTime) =>
        SendInfo("create_TimeChoiceChest", e =>
            e.Add("chestType", chestName).Add("createTime", TimeUtils.ToUtcTimeStr(createTime)).Common()
        );

    /// <summary>
    /// A start time left at its default, the year 1, is not later than the epoch, so start_time is
    /// omitted. ToUtcTimeStr still runs on that default, since arguments are evaluated before AddIf
    /// is called.
    /// </summary>
    public static void PaymentCard(string cardType, string action, DateTime startTime = default) =>
        SendInfo("payment_card", e =>
            e.Add("card_type", cardType)
                .Add("action", action)
                .AddIf(startTime > TimeUtils.EpochTime, "start_time", TimeUtils.ToUtcTimeStr(startTime))
                .Common()
        );

    public static void StarFund_GetReward(int id, int starNum, bool isVIPReward) =>
        SendInfo("StarFund_GetReward", e => e.Add("ID", id).Add("starNum", starNum).Add("isVIPReward", isVIPReward).Common());

    /// <summary>
    /// fromPopup tells a purchase made from the popup from one made elsewhere.
    /// </summary>
    public static void StarFund_BuyVIP(int level, bool fromPopup) =>
        SendInfo("StarFund_BuyVIP", e => e.Add("level", level).Add("fromPopup", fromPopup).Common());

    /// <summary><paramref name="moreOrLess"/> is "More" or "Less".</summary>
    public static void Halloween_BuyPack(PremiumCurrencyPackDefinition packDef, string moreOrLess, int level, string day) =>
        SendInfo("Halloween_BuyPack", e =>
            e.Add("saveid", packDef.SaveID)
                .Add("uid", packDef.BillingID)
                .Add("day", day)
                .Add("MoreOrLess", moreOrLess)
                .Add("packLevel", level)
                .Common()
        );

    public static void ThanksGiving_BuyPack(int level) => SendInfo("ThanksGiving_BuyPack", e => e.Add("packLevel", level).Common());

    /// <summary>
    /// Adds the cycle count to the pack level, so purchases of the same level in different cycles
    /// can be told apart.
    /// </summary>
    public static void ElvesCycle_BuyPack(int level, int cycleCount) =>
        SendInfo("ElvesCycle_BuyPack", e => e.Add("packLevel", level).Add("cycleCount", cycleCount).Common());
}
