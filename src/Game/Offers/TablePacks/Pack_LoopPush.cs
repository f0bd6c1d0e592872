using System.Globalization;

namespace Zuvivi.Offers;

/// <summary>
/// The pack on the HUD: a chain of six steps. The first two are rotations that the player pages through; each of the
/// others loops through a base pack and two alternatives of one day.
/// </summary>
public sealed class Pack_LoopPush : SingletonClass<Pack_LoopPush>
{
    public const string PackKey = "Pack_LoopPush";
    private const int FirstPayerStep = 2;
    private const int TopStep = 5;
    private const int BasePackDays = 3;
    private const int Phases = 3;

    // The lesson sends the player to the calendar, and the pack mustn't stand in the way.
    private const float SecondsToFollowLesson = 10;

    // Each base pack is followed by four ids: for much and for little dead land in phase 1, then the same in phase 2.
    private static readonly (int BasePack, float MuchDeadLand1, float MuchDeadLand2)[] payerSteps =
    [
        (40006, 15_000, 3_000),
        (40011, 40_000, 10_000),
        (40016, 500_000, 100_000),
        (40021, 4_000_000, 1_400_000),
    ];

    private readonly HudIcon icon;
    private UIPanel_CommonPack? panel;
    private bool hasSendEvent;
    private bool isNextOffered;
    private double followsLessonAt = double.PositiveInfinity;

    // By the time of its delivery a purchase has reset the days since the last one, and with them the effective step.
    private int offeredStep;

    public Pack_LoopPush() =>
        icon = new HudIcon("Icon_CommonPack", HudRow.Offers, () => OnClickBtn(isAuto: false, delayShow: false)) { IsStanding = true };

    public PremiumCurrencyPackDefinition? packDef { get; private set; }

    /// <summary>The one automatic opening of this run is used up.</summary>
    public bool isAutoShowing { get; set; }

    private static ShopRecorder Records => ShopRecorder.Instance;

    private static bool IsPastFirstSteps =>
        TimeUtils.UtcNow > InnerMetrics.FirstSession.ConvertUtcTime().Date.AddDays(1) || Milestone.FirstNight.IsReached();

    public bool IsValid()
    {
        if (!Game.InAHomeArea || !Billing.MayOffer() || BlackFridayManager.Instance.IsBFOpen || Records.GetMaxIndexPurchased(PackKey))
            return false;
        return !LifeCycleMgr.IsNewDay || IsPastFirstSteps;
    }

    /// <summary>The stored step, lowered for a player who has stopped paying.</summary>
    public int GetNewChainIndex()
    {
        int step = Records.GetPackChainIndex(PackKey);
        return step < FirstPayerStep
            ? step
            : Math.Max(
                1,
                step
                    - UserDayAction.last_pay_days switch
                    {
                        >= 60 => 2,
                        >= 30 => 1,
                        _ => 0,
                    }
            );
    }

    /// <summary>Moves a payer step to its next phase once the time of this one is over.</summary>
    public void CheckTime()
    {
        var since = Records.GetPackLastRefreshTime(PackKey);
        int phase = Records.GetPackLoopIndex(PackKey);
        if (GetNewChainIndex() < FirstPayerStep || since <= TimeUtils.EpochTime)
            BeginPhase(0);
        else if (phase is >= 0 and < Phases && Since.HasPassed(since, TimeSpan.FromDays(phase == 0 ? BasePackDays : 1)))
            BeginPhase((phase + 1) % Phases);
    }

    /// <summary>The end of an alternative; the epoch for a pack that shows no end.</summary>
    public DateTime GetNextRefreshTime() =>
        GetNewChainIndex() >= FirstPayerStep && Records.GetPackLoopIndex(PackKey) != 0
            ? TimeUtils.UtcNow.AddDays(1) - Since.Elapsed(Records.GetPackLastRefreshTime(PackKey))
            : TimeUtils.EpochTime;

    public string GetCountDown() =>
        GetNextRefreshTime() - TimeUtils.UtcNow is { Ticks: >= 0 } left ? UIUtil.GetFormatTime_BySecond_TwoUnit(left) : "";

    /// <summary>Chooses the pack of the present step and phase; a rotation starts from its first pack.</summary>
    public void GetPackDef()
    {
        CheckTime();
        offeredStep = GetNewChainIndex();
        packDef = Choose(offeredStep);
    }

    /// <summary>Scripted runs, which have no lessons, aren't interrupted.</summary>
    public bool IsGreetingDue => !UI_TutorManager.Instance.IsSwitchedOff && MayGreet;

    /// <summary>The lesson about the welcome gift has ended, and the player has had time for the calendar that it leads to.</summary>
    public bool IsGreetingAfterLessonDue => Session.Clock.UnscaledTime >= followsLessonAt && MayGreet;

    // A new player meets the window no earlier than its icon.
    private bool MayGreet =>
        !isAutoShowing
        && IsValid()
        && IsPastFirstSteps
        && !IsIconBehindFog
        && Choose(GetNewChainIndex()) is { } pack
        && Billing.MayOffer(pack);

    private static bool IsIconBehindFog => UI_TutorManager.Instance.IsNewPlayer && HudButtons.Find("Icon_CommonPack").IsBehindFog;

    /// <param name="isAuto">The game opens it, which it does once in a run.</param>
    /// <param name="delayShow">Waits a second, and then for the other panels.</param>
    public void OnClickBtn(bool isAuto, bool delayShow)
    {
        if (!IsValid())
            return;
        isAutoShowing |= isAuto;
        GetPackDef();
        isNextOffered = delayShow && packDef is not null && Billing.MayOffer(packDef);
        if (packDef is null)
        {
            icon.Show(false);
            MyDebug.LogErrorSp(PackKey + " has error!");
        }
        else if (!delayShow)
        {
            OpenPanel();
        }
        else if (isNextOffered)
        {
            DelayInvoke.DelayDo(() => UIManager.ShowWhenHandIsFree(canChangeScene: false, OpenNext), 1, ignoreTimeScale: true);
        }
    }

    /// <summary>The lesson about the welcome gift has ended.</summary>
    public void GreetAfterLesson() => followsLessonAt = Session.Clock.UnscaledTime + SecondsToFollowLesson;

    /// <summary>Slides the next pack of the rotation in.</summary>
    public void SwitchPack()
    {
        if (!int.TryParse(packDef?.SaveID, CultureInfo.InvariantCulture, out int id) || id is < 10001 or > 10018)
            return;
        if (!panel.Exists())
        {
            OpenPanel();
            return;
        }
        packDef = Find(
            id switch
            {
                10001 when LanguageManager.CurrentLanguageIsJapanese => 10007,
                10006 or 10012 => 10001,
                10018 => 10013,
                _ => id + 1,
            }
        );
        panel.SetInfo(PanelData(useAnim: true));
    }

    /// <summary>Called for every delivered pack.</summary>
    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (packDef is null)
            return;
        if (pack.SaveID == packDef.SaveID)
        {
            Advance(pack.SaveID);
        }
        else if (GetNewChainIndex() < FirstPayerStep)
        {
            Records.SetPackChainIndex(PackKey, FirstPayerStep);
            Records.SetPackLoopIndex(PackKey, 0);
        }
    }

    public void ShowOrHideBtn()
    {
        if (icon.Show(IsValid()) is null)
            return;
        icon.CountDown(GetCountDown());
        icon.Object!.Get<Common_IconBtn>()!.SetIcon(GetNewChainIndex());
        if (!hasSendEvent)
            QVAnalyticsHelper.NewPushPack(PackKey, "show_icon", packDef?.SaveID ?? "");
        hasSendEvent = true;
    }

    private static PremiumCurrencyPackDefinition? Find(int id) => Shop_2_Mgr.Instance.GetPackDef(id.ToString(CultureInfo.InvariantCulture));

    private static PremiumCurrencyPackDefinition? Choose(int step) =>
        Find(
            step switch
            {
                0 => 10001,
                1 => 10013,
                >= FirstPayerStep and <= TopStep => PayerPack(step, Records.GetPackLoopIndex(PackKey)),
                _ => 0,
            }
        );

    private static int PayerPack(int step, int phase)
    {
        var (basePack, much1, much2) = payerSteps[step - FirstPayerStep];
        float deadLand = Board.Instance?.GetAllDeathValue() ?? 0;
        return phase switch
        {
            0 => basePack,
            1 => basePack + (deadLand > much1 ? 1 : 2),
            2 => basePack + (deadLand > much2 ? 3 : 4),
            _ => 0,
        };
    }

    private static void BeginPhase(int phase)
    {
        Records.SetPackLoopIndex(PackKey, phase);
        Records.SetPackLastRefreshTime(PackKey, Since.Now);
    }

    private void Advance(string saveId)
    {
        QVAnalyticsHelper.NewPushPack(PackKey, "buy", saveId);
        UIPanel_CommonPack.CloseOffer(saveId);
        if (Records.GetPackLoopIndex(PackKey) == 0)
            Records.SetPackChainIndex(PackKey, Math.Min(offeredStep + 1, TopStep));
        BeginPhase(0);
        if (offeredStep >= TopStep)
            Records.SetMaxIndexPurchased(PackKey, true);
        else
            OnClickBtn(isAuto: false, delayShow: true);
    }

    // Meanwhile the player may have opened it by hand, left home or reached another step.
    private void OpenNext()
    {
        if (isNextOffered)
            OnClickBtn(isAuto: false, delayShow: false);
    }

    private void OpenPanel()
    {
        isNextOffered = false;
        panel = UIPanel_CommonPack.Open(ShowUIType.AddLast, PanelData(useAnim: false));
        QVAnalyticsHelper.NewPushPack(PackKey, "show_panel", packDef?.SaveID ?? "");
    }

    private UIPanel_CommonPackData PanelData(bool useAnim) =>
        new()
        {
            packDef = packDef,
            pageIndex = UIPanel_CommonPackData.PushedPackPage,
            remainedTime = GetNextRefreshTime(),
            multiPackButOnlyShowOne = offeredStep < FirstPayerStep,
            nextPageBtnAction = SwitchPack,
            useAnim = useAnim,
        };
}
