namespace Zuvivi.Hud;

// The countdown over a chest that is on offer for a time.
public static partial class CustomCalls
{
    private const int ExpiredBundle = 3;

    private static void AddBundleCountdown(string timerId, string chestId, DrawnObject item)
    {
        bool isStarterPack = timerId.StartsWith("starter_pack", StringComparison.Ordinal);
        string offer = isStarterPack ? "starter_pack" : "timed_bundle";
        var service = TimerService.Instance;
        var timer = service.GetTimer(timerId);
        if (timer is { Status: EnumTimerStatus.STARTED })
        {
            if (!service.HasListener(timerId))
                service.AddListener(timerId, (id, _, remaining, status) => OnTimer(id, remaining, status, offer, chestId));
            QVAnalyticsHelper.SendTimedBundleEvent(offer, "visible", chestId, timer.RemainingTime);
            AddCountdownMeter(item, timer);
            return;
        }
        bool isBought = isStarterPack ? ShopSaveManager.DidPurchaseStarterPack : ShopSaveManager.HasPurchasedTimedBundleChest(timerId);
        if (!isBought)
            AddCountdownMeter(item, null);
    }

    private static void OnTimer(string id, double remaining, EnumTimerStatus status, string offer, string chestId)
    {
        if (status != EnumTimerStatus.EXPIRED)
            return;
        PersistencyService.Instance.SetInt(id, ExpiredBundle);
        QVAnalyticsHelper.SendTimedBundleEvent(offer, "expired", chestId, remaining);
        TimerService.Instance.StopTimer(id);
        Session.Log.Info(">>>>>>>>>>>>> StopBundleTimer > " + id);
    }

    private static void AddCountdownMeter(DrawnObject item, TimerData? timer)
    {
        item.IsUnExChange = true;
        item.AttachProgressBar("WorldUI_TimedownMeter")
            ?.CallOnUpdate(
                (bar, _) =>
                {
                    if (bar.Get<ProgressMeter_TimeDown>() is not { } countdown)
                        return;
                    if (countdown.m_label_header.Exists())
                        countdown.m_label_header.Text = LocalizedText.BonusVault;
                    countdown.m_duration = (float)(timer?.Duration ?? 0);
                    countdown.m_secondsLeft = (float)(timer?.RemainingTime ?? 0);
                }
            );
    }
}
