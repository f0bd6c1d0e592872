/*
 * Takes a pack from the buy request to its delivery or failure. Initialize loads the catalog,
 * opens the shop and subscribes to the payment events. TryMakePurchase hands a billing id and a
 * payload to NorvikSdk and returns without a result; that comes later through OnPaymentEvent or
 * OnPaymentWithPayloadEvent, which lead to OnPaymentSuccess or OnPaymentFail. State and
 * subscribers are kept in a SessionState object that the session supplies.
 */
using System.Globalization;
using PaymentResult = Zuvivi.Foundation.NorvikSdk.PaymentResult;

namespace Zuvivi.Shop;

/// <summary>The one way to buy a pack: it asks the publisher's store, and delivers when the store reports success.</summary>
public static partial class Billing
{
    public delegate void BasePaySuccessDelegate(PremiumCurrencyPackDefinition pack);

    /// <summary>
    /// Handlers are stored in the session's state and not in a static field, so one has to be
    /// removed under the same session that it was added in.
    /// </summary>
    public static event Action? OnReady
    {
        add => My.OnReady += value;
        remove => My.OnReady -= value;
    }

    /// <summary>Raised for every delivered pack, after the handlers of all features.</summary>
    public static event BasePaySuccessDelegate? OnPaySuccessAction
    {
        add => My.OnPaySuccess += value;
        remove => My.OnPaySuccess -= value;
    }

    public static BillingStateID State => My.State;

    public static bool Ready => State == BillingStateID.Ready;

    /// <summary>The screen that store funnel events name.</summary>
    public static string FunnelScreen => Game.GameState == GameStateID.WorldMap ? TQConsts.FUNNEL_SCREEN__MAP : "in_game";

    /// <summary>
    /// Looked up at each use; a copy kept in a static field could outlive its session.
    /// </summary>
    private static SessionState My => Session.Of<SessionState>();

    public static void Initialize()
    {
        // A second run would subscribe the payment handlers again, and each result would then be
        // handled twice.
        if (Ready)
            return;
        PremiumCurrencyPackDefinition.LoadDefinitions();
        // Ready lets TryMakePurchase through, so the definitions have to be loaded before it is
        // set.
        My.State = BillingStateID.Ready;
        PremiumCurrencyPackDefinition.UpdateWithRemoteStoreData();
        // Handlers run after the remote store data update has been called, and already see Ready
        // as true.
        My.OnReady?.Invoke();
        // A payment result looks its pack up in the catalog, so the subscriptions must follow
        // LoadDefinitions.
        NorvikSdkListener.OnPaymentEvent += OnPaymentEvent;
        NorvikSdkListener.OnPaymentWithPayloadEvent += OnPaymentWithPayloadEvent;
        NorvikSdkListener.OnPaymentData += UIUtil.OnPaymentAsynData;
    }

    /// <summary>Whether the game may put a sale before the player unasked: purchases aren't switched off, and the vouchers suffice for the pack.</summary>
    /// <param name="pack">None when the sale holds several, or costs gems.</param>
    public static bool MayOffer(PremiumCurrencyPackDefinition? pack = null) =>
        Game.CanMakePurchase
        && (
            pack is null
            || !int.TryParse(BlackFridayManager.Instance.BillingIdNow(pack), CultureInfo.InvariantCulture, out int id)
            || !(NorvikSdk.GetVoucherPrice(id) > NorvikSdk.GetVouchers())
        );

    /// <param name="onPaySuccess">Runs once, at the next delivery of the pack's save id.</param>
    public static void TryMakePurchase(PremiumCurrencyPackDefinition? pack, Action<PremiumCurrencyPackDefinition>? onPaySuccess)
    {
        if (string.IsNullOrEmpty(pack?.SaveID))
            return;
        // Registered before the purchase starts, because the result comes through an event and not
        // as a return value. The callback stays registered if the overload below turns the
        // purchase down.
        MyGameAction.RegisterAction_OnPaySuccess(pack.SaveID, onPaySuccess);
        TryMakePurchase(pack);
    }

    /// <summary>Starts a purchase. Its result comes in a later frame.</summary>
    public static void TryMakePurchase(PremiumCurrencyPackDefinition? pack)
    {
        // Checked before the pack and the state, so the player gets the prompt even while the shop
        // isn't ready.
        if (!Game.CanMakePurchase)
        {
            Game.ShowDisabledMakePurchasePrompt();
            return;
        }
        if (pack is null || !Ready)
            return;
        try
        {
            // The id to charge may be a sale's and differ from pack.BillingID. One that isn't a
            // number throws, and the catch below then treats the purchase as failed.
            int billingId = int.Parse(BlackFridayManager.Instance.BillingIdNow(pack), CultureInfo.InvariantCulture);
            // The refusal is already logged there. No payment has begun, so OnPaymentFail isn't
            // called.
            if (!TryGetPayLoadData(pack, out string payload))
                return;
            QVAnalyticsHelper.TrackSimpleEvent("billing_start", pack.SaveID, pack.BillingID);
            // The record may come from a restored save, whose order numbers the store must not use again.
            DeliveredOrders.TellStore();
            NorvikSdk.PayWithPayload(billingId, payload);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, $"TryMakePurchase() failed in Billing when trying to purchase pack: {pack.SaveID}; {e.Message}");
            OnPaymentFail(pack);
        }
    }

    /// <summary>Delivers the catalog's pack of a billing id; mail uses it to deliver a purchase again.</summary>
    public static void OnPaymentEventSuccess(int billingId)
    {
        // An id that the catalog doesn't list is passed over silently. One that is listed but has
        // no definition is reported below.
        if (!PremiumCurrencyPackDefinition.DefinitionPayBillingIDs.TryGetValue(Text(billingId), out string? saveId))
            return;
        if (PremiumCurrencyPackDefinition.GetDefinition(saveId) is { } pack)
        {
            OnPaymentSuccess(pack);
            return;
        }
        QVAnalyticsHelper.pay_fulfill_fail(billingId, null);
        ReportMissingPack(saveId);
    }

    /// <summary>Delivers what the payload says, whatever the catalog holds by now.</summary>
    public static void OnPaymentWithloadDataEventSuccess(int billingId, string? payload)
    {
        string id = Text(billingId);
        // Without a readable payload the catalog's pack for the billing id is delivered instead.
        // Only when there is none either does the payment count as unfulfilled.
        if (!TryParsePayLoadData(payload, out var contents))
        {
            QVAnalyticsHelper.TrackSimpleEvent("billing_waring", id);
            if (PremiumCurrencyPackDefinition.GetDefinitionByBillingId(id) is { } listed)
                OnPaymentSuccess(listed);
            else
                QVAnalyticsHelper.pay_fulfill_fail(billingId, payload);
            return;
        }
        // The payload was readable but names no pack, so nothing is delivered, and the catalog
        // isn't tried as it is above.
        if (contents.SaveID.Length == 0)
        {
            QVAnalyticsHelper.pay_fulfill_fail(billingId, payload);
            GuiManager.ErrorMessage("OnPaymentWithloadDataEventSuccess payLoadData saveID is empty!payID" + id);
            return;
        }
        // The catalog's pack is used while it still lists the billing id and knows the save id;
        // otherwise a new pack is built from the payload. Either way the payload's values then
        // overwrite the pack's: if the catalog now says 100 gems and the payload 120, 120 are
        // delivered.
        var pack = (
            PremiumCurrencyPackDefinition.DefinitionPayBillingIDs.ContainsKey(id)
                ? PremiumCurrencyPackDefinition.GetDefinition(contents.SaveID)
                : null
        ) ?? new PremiumCurrencyPackDefinition(contents.SaveID, id, contents.Gems, contents.GiftRewards, "", 0);
        (pack.NumberOfGems, pack.BundleItems, pack.GiftRewards) = (contents.Gems, contents.BundleItems, contents.GiftRewards);
        (pack.Cost, pack.isDoubleReward, pack.EventName) = (contents.Cost, contents.IsDouble, contents.EventName);
        OnPaymentSuccess(pack);
    }

    /// <summary>
    /// Runs inside Guarded, so an exception here is logged and doesn't reach the code that raised
    /// the payment event.
    /// </summary>
    public static void OnPaymentEventFail(int billingId) => Guarded("[OnPaymentEventFail] Error!", () =>
        {
            if (!PremiumCurrencyPackDefinition.DefinitionPayBillingIDs.TryGetValue(Text(billingId), out string? saveId))
                return;
            if (PremiumCurrencyPackDefinition.GetDefinition(saveId) is { } pack)
                OnPaymentFail(pack);
            else
                ReportMissingPack(saveId);
        });

    /// <summary>
    /// Reports the failure under one store type. The starter pack test comes first, so a starter
    /// pack that is also a timed bundle counts as a starter pack.
    /// </summary>
    public static void OnPaymentFail(PremiumCurrencyPackDefinition pack)
    {
        PremiumLandManager.OnPaymentFail(pack);
        // Timers are looked up by the save id in lower case, while the events carry the id as it
        // is.
        string timer = pack.SaveID.ToLowerInvariant();
        if (pack.IsStarterPack)
        {
            Funnel(TQConsts.STORE_TYPE__STARTER_PACK, TQConsts.STORE_FUNNEL_EVENT_TYPE__FAIL, pack, "camp");
            TrackBundleTimer(timer, "starter_pack", "purchase_fail", "starter_pack");
        }
        else if (pack.IsTimedBundle)
        {
            Funnel(TQConsts.STORE_TYPE__TIMED_BUNDLE_CHEST, TQConsts.STORE_FUNNEL_EVENT_TYPE__FAIL, pack, "camp");
            TrackBundleTimer(timer, "timed_bundle", "purchase_fail", pack.SaveID);
        }
        else
        {
            Funnel(TQConsts.STORE_TYPE__IAP, TQConsts.STORE_FUNNEL_EVENT_TYPE__FAIL, pack, FunnelScreen);
        }
        // Stands outside the chain above, so an alarm bonus pack is tracked here as well as under
        // its store type.
        if (pack.IsAlarmBonus)
            QVAlarmClockManager.TrackFailedPurchase(pack.SaveID);
    }

    /// <summary>Sends a step of the store funnel for a pack.</summary>
    public static void Funnel(string store, string type, PremiumCurrencyPackDefinition pack, string screen) =>
        QVAnalyticsHelper.SendStoreFunnelIAPEvent(store, type, pack, screen);

    /// <summary>
    /// These results carry no payload, so a success delivers the pack as the catalog has it now.
    /// </summary>
    private static void OnPaymentEvent(PaymentResult result, int billingId)
    {
        if (result == PaymentResult.Success)
            OnPaymentEventSuccess(billingId);
        else
            OnPaymentEventFail(billingId);
    }

    private static void OnPaymentWithPayloadEvent(PaymentResult result, int billingId, string? payload)
    {
        QVAnalyticsHelper.TrackSimpleEvent("billing_ready2callback", result.ToString());
        // The player agreed, and the purchase couldn't be written down.
        if (result == PaymentResult.Failed)
            QVFileHandler.TellDataError("Dialogs/SaveFailedDesc");
        // Failed shows its dialog above and also takes the failure path here. A success whose
        // order is already in DeliveredOrders is dropped, so a repeated report doesn't deliver
        // twice: with order 41 recorded, 41 does nothing and 42 is delivered. A success without an
        // order number can't be compared and is delivered.
        if (result != PaymentResult.Success)
            OnPaymentEventFail(billingId);
        else if (DeliveredOrders.Reported is not { } order || !DeliveredOrders.Contains(order))
            OnPaymentWithloadDataEventSuccess(billingId, payload);
    }

    /// <summary>
    /// False when there is no sale manager or its sale is closed; CheckLimitType is asked only
    /// during an open sale.
    /// </summary>
    private static bool IsDiscounted(PremiumCurrencyPackDefinition pack) =>
        BlackFridayManager.Instance is { IsBFOpen: true } sale && sale.CheckLimitType(pack);

    /// <summary>
    /// The event needs the remaining time, so nothing is sent when the timer doesn't exist.
    /// </summary>
    private static void TrackBundleTimer(string timerId, string offerType, string step, string chestId)
    {
        if (TimerService.Instance.GetTimer(timerId) is { } timer)
            QVAnalyticsHelper.SendTimedBundleEvent(offerType, step, chestId, timer.RemainingTime);
    }

    private static void ReportMissingPack(string saveId) =>
        GuiManager.ErrorMessage("Could not find purchasable item definition with ID: " + saveId);

    /// <summary>
    /// Logs an exception and ends normally, so the caller can't tell that the action broke off.
    /// </summary>
    private static void Guarded(string message, Action action)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, message);
        }
    }

    /// <summary>
    /// The text serves as a catalog key, so it mustn't vary with the device's language settings.
    /// </summary>
    private static string Text(int billingId) => billingId.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// A new object starts as Initializing, the enum's zero value, so Ready is false until
    /// Initialize has run.
    /// </summary>
    private sealed class SessionState
    {
        public BillingStateID State;
        public Action? OnReady;
        public BasePaySuccessDelegate? OnPaySuccess;
    }
}
