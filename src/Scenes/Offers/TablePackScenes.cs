using System.Collections;

namespace Zuvivi.Scenes;

/// <summary>The gift center and the packs of the pack sheet.</summary>
internal static class TablePackScenes
{
    [Scene("pushed-pack")]
    public static void Pushed() => Pack_LoopPush.Instance.OnClickBtn(isAuto: false, delayShow: false);

    [Scene("pushed-pack-alternative")]
    public static void Alternative() =>
        UIPanel_CommonPack.Open(
            ShowUIType.AddFirst,
            new UIPanel_CommonPackData { packDef = Pack("40012"), remainedTime = TimeUtils.UtcNow.AddHours(15.5) }
        );

    [Scene("elder-pack")]
    public static void Elder() => ShowTablePack("60003");

    [Scene("friday-pack")]
    public static void Friday() => ShowTablePack("50002");

    [Scene("honey-pack")]
    public static void Honey() => ShowTablePack("50004");

    [Scene("gift-center")]
    public static void GiftCenter() => SceneAttachment.StartRoutine(ShowThreeDays(next: 0));

    [Scene("gift-center-bought")]
    public static void Bought() => SceneAttachment.StartRoutine(ShowThreeDays(next: 2));

    [Scene("gift-center-sale")]
    public static void GiftCenterInSale()
    {
        OpenSale();
        GiftCenter();
    }

    [Scene("friday-pack-sale")]
    public static void FridayInSale()
    {
        OpenSale();
        Pack("50002").classifyTag = "timePack";
        Friday();
    }

    [Scene("timed-pack-sale")]
    public static void TimedPackInSale()
    {
        OpenSale();
        Pack("40012").classifyTag = "timePack";
        UIPanel_CommonPack.Open(
            ShowUIType.AddFirst,
            new UIPanel_CommonPackData
            {
                packDef = Pack("40012"),
                pageIndex = UIPanel_CommonPackData.TimedChestPage,
                remainedTime = TimeUtils.UtcNow.AddHours(15.5),
            }
        );
    }

    [Scene("popup2-sale")]
    public static void DialogInSale()
    {
        OpenSale();
        UIManager.Show(
            ModalGeneric2ButtonDefinition.Presets.Simple2Button(
                LocalizedText.Get("Script/3DaysPack"),
                LocalizedText.Get("Packs/ThreeDayDesc"),
                UIUtil.GetBillingIdPrice(Pack("40001")) ?? "",
                true
            )
        );
        ((Component_ModalDialog2ButtonPlain)UIManager.GetUIByTemplateName("UIPanel_GenericPopup2")!).SetPaymentIconState(
            true,
            Pack("40001")
        );
    }

    [Scene("three-day-panel")]
    public static void OlderThreeDays()
    {
        UtilRecorder.Instance.SetSV3DayPack_WaitReceiveIndex(1);
        UtilRecorder.Instance.SetSV3DayPack_LastReceiveTime(TimeUtils.UtcNow);
        UIManager.Show(new UI_CommonPackDefinition([Pack("40026"), Pack("40027"), Pack("40028")], UIPanel_SuperValue3DayPack.Panel));
    }

    [Scene("event-score-packs")]
    public static void EventPacks()
    {
        var start = TimeUtils.UtcNow.AddDays(-1);
        KXEventManager.LoadEventConfig(
            new ActiveInfo { activeName = "Bees", times = [ActiveTime.Of(start.AddDays(-1), start, start.AddDays(3))] }
        );
        EventRecorder.SetEventScorePackBuyRecord(KXEventManager.GetCurrentEventNameInLevel(), 1, true);
        UIManager.Show(
            new UI_CommonPackDefinition(PackUtil.ParseEventPacks("Bees", EventScorePackManager.SaveIDPrefix)!, UIPanel_EventPack2.Panel)
        );
    }

    [Scene("event-score-packs-sale")]
    public static void EventPacksInSale()
    {
        OpenSale();
        EventPacks();
    }

    [Scene("multi-pack")]
    public static void MultiPack()
    {
        Pack("10002").PackLimit = Pack("10004").PackLimit = 3;
        UIManager.Instance?.OpenUIPanel(
            UIPanel_CommonMultiPack.Panel,
            afferentData: new UIPanel_CommonMultiPackData
            {
                TitleKey = "Dialogs/DailyPack_MysteryOffer_Title",
                PackList =
                [
                    new() { Pack = Pack("10001") },
                    new() { Pack = Pack("10002"), BuyTimes = 1 },
                    new() { Pack = Pack("10004"), BuyTimes = 3 },
                ],
            }
        );
    }

    private static PremiumCurrencyPackDefinition Pack(string id) => Shop_2_Mgr.Instance.GetPackDef(id)!;

    private static void OpenSale()
    {
        var sale = BlackFridayManager.Instance.GetConfig()!;
        (sale.Start, sale.End) = (TimeUtils.UtcNow.Date, TimeUtils.UtcNow.Date.AddDays(7));
    }

    private static void ShowTablePack(string id) =>
        UIPanel_CommonPack.Open(
            ShowUIType.AddFirst,
            new UIPanel_CommonPackData
            {
                packDef = Pack(id),
                pageIndex = UIPanel_CommonPackData.TablePackPage,
                showForbidBtn = true,
                packKey = "Scene",
            }
        );

    private static IEnumerator ShowThreeDays(int next)
    {
        GameUtil.GetLevelByIndex(1)[0]!.TimesWon = 1;
        if (TimeUtils.UtcNow.DayOfWeek > DayOfWeek.Tuesday)
        {
            var toSunday = new CommandScript($"clock +{7 - (int)TimeUtils.UtcNow.DayOfWeek}d", _ => { });
            toSunday.Start();
            while (!toSunday.IsDone)
                yield return null;
        }
        ShopRecorder.Instance.SetData(
            "SV3DayPack",
            "NewData",
            new SV3DPackSaveData { LastReceiveTime = TimeUtils.UtcNow, WaitForReceiveIndex = next }.GetSaveData()
        );
        ShopRecorder.Instance.LoadSV3DayPack_NewData();
        PackManager.OpenGiftCenter(PackManager.PackKind.SuperValue3DayPack);
    }
}
