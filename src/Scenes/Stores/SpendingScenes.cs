using System.Collections;

namespace Zuvivi.Scenes;

/// <summary>The two spending activities in a new player's period, and the free-choice store.</summary>
internal static class SpendingScenes
{
    [Scene("payment-points")]
    public static void Payments()
    {
        var activity = CumulativePaymentManager.Instance;
        BeginDay(9);
        activity.UpdateCheckOpenState();
        activity.ParseSaveData(activity.GetSavaData().Split('|')[0] + "||True|False|60|True|");
        activity.OnClickOpenBtn();
    }

    [Scene("payment-points-rules")]
    public static void PaymentRules() => CumulativePaymentManager.OnClickTipBtn();

    [Scene("gem-draws")]
    public static void Draws() => OpenDraws().OnClickOpenBtn();

    [Scene("gem-draws-rules")]
    public static void DrawRules() => OpenDraws().OnClickTipBtn();

    [Scene("free-choice-store")]
    public static void Store() =>
        SceneAttachment.StartRoutine(OpenStore(() => PackManager.OpenGiftCenter(PackManager.PackKind.FreeChoiceStore)));

    [Scene("free-choice-picking")]
    public static void Picking() =>
        SceneAttachment.StartRoutine(OpenStore(() => UIManager.Instance!.OpenUIPanel("UIPanel_GiftCenter_FreeChoice")));

    private static void BeginDay(int daysPlayed)
    {
        InnerMetrics.Debug_SetFirstSession(new TimeStamp(TimeUtils.UtcNow.AddDays(-daysPlayed)));
        DrawnObject.TotalZuviviPower = 1200;
    }

    private static DiamondDepleteManager OpenDraws()
    {
        var activity = DiamondDepleteManager.Instance;
        BeginDay(18);
        activity.UpdateCheckIfOpen();
        var record = Json.Read<DiamondDepleteSaveData>(activity.GetSavaData())!;
        (record.currentScore, record.usedScore, record.rewardsState[0]) = (215, 80, true);
        activity.ParseSaveData(Json.Write(record));
        return activity;
    }

    // The calendar opens the store every second weekend only.
    private static void OpenOnEveryWeekend()
    {
        var values = RemoteConfig.Instance.remoteJsonConfig;
        string cards = values[RemoteConfig.FreeChoiceStore_New_928].Replace(" ", "", StringComparison.Ordinal);
        if (!cards.Contains("\"OpenState\":false", StringComparison.Ordinal))
            return;
        values[RemoteConfig.FreeChoiceStore_New_928] = cards.Replace("\"OpenState\":false", "\"OpenState\":true", StringComparison.Ordinal);
        Session.Forget<FreeChoiceStoreMgr>();
    }

    private static IEnumerator OpenStore(Action open)
    {
        if (!FreeChoiceStoreCfgData.IsStoreDay(TimeUtils.UtcNow))
        {
            var toStoreDay = new CommandScript("clock +2d", _ => { });
            toStoreDay.Start();
            while (!toStoreDay.IsDone)
                yield return null;
        }
        GameUtil.GetLevelByIndex(1)[0]!.TimesWon = 1;
        DrawnObject.TotalZuviviPower = 1200;
        Preferences.SetInt("uq_key_FreeChoiceStore", 1);
        OpenOnEveryWeekend();
        var store = FreeChoiceStoreMgr.Instance;
        store.BringUpToDate();
        if (store.GetSelectItems(1).Count == 0)
        {
            store.TryAddOrRemoveSelectItems(1, "Mystery_Egg_3", 2);
            store.TryAddOrRemoveSelectItems(1, "Life_Orb_4_Root", 2);
            store.TryAddOrRemoveSelectItems(2, "RainbowFlower_4", 3);
        }
        store.CurSelectIndex = 2;
        open();
    }
}
