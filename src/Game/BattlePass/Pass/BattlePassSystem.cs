/*
 * Ties the state kept in BattlePassActivity to the main screen. InitSystem picks the look for the
 * pass's month and builds the button; ClickBattlePassBtn opens the panel of the same look. Both
 * fall back to the common look when the month's can't be loaded. When a month begins, Reset
 * repeats the choice of look and refreshes what is showing. The current system and the parsed
 * configs are held in the session's state, so static members reach them without an object.
 */
namespace Zuvivi.BattlePass;

/// <summary>The pass on the main screen: its button, the month's look, and the way into its panel.</summary>
public sealed partial class BattlePassSystem : SystemBase
{
    /// <summary>
    /// This key must be in the configs, since it is read without a check; a month's key may be
    /// missing.
    /// </summary>
    private const string CommonConfig = "common";

    /// <summary>
    /// Filled on first request and emptied by ClearRelateData. A failed lookup stays null and is
    /// tried again at the next request.
    /// </summary>
    private MatchObjectDefinition? anyDefFromCurBpElfChain;

    /// <summary>The scene's system; null while no level is loaded.</summary>
    public static BattlePassSystem? Instance => Session.Of<State>().Instance.OrNone();

    public UIPanel_BattlePass? uiPanel_BattlePass { get; private set; }

    public BattlePassConfig battlePassConfig { get; private set; } = new();

    /// <summary>
    /// Also ends the fallback: once the common look is in use, a failure isn't tried again.
    /// </summary>
    public bool isUseCommonConfig { get; private set; }

    /// <summary>The look in use; the common one until a system has chosen.</summary>
    public static BattlePassConfig CurrentConfig =>
        Instance is { isInit: true } system ? system.battlePassConfig : battlePassConfigs[CommonConfig]!;

    /// <summary>
    /// Parsed on first use and then kept in the session's state.
    /// </summary>
    private static Dictionary<string, BattlePassConfig?> battlePassConfigs =>
        Session.Of<State>().Configs ??= Json.Read<Dictionary<string, BattlePassConfig?>>(
            ContentFiles.Find("configs/battlePassConfig")!.Text
        )!;

    private static BattlePassActivity Pass => BattlePassActivity.Instance;

    /// <summary>The pass button is on the screen.</summary>
    public static bool IsSystemEnabled() => Instance?.btn_BattlePass.OrNone() is { ActiveInHierarchy: true };

    /// <param name="isUp">The gold row.</param>
    public static BattlePassRewardState JudgeLevelRewardCanCollect(int level, bool isUp) =>
        level > Pass.GetCurrentLevel()
            ? BattlePassRewardState.InsufficientLevel
            : StateOfReached(isUp, isUp ? Pass.GetReceivePayState(level) : Pass.GetReceiveNormalState(level));

    /// <summary>
    /// The last cards stay locked below LEVEL_MAX. From there the gold one still needs the gold
    /// pass, and a paid one counts as opened.
    /// </summary>
    public static BattlePassRewardState JudgeLastRewardCanPay(bool isUp) =>
        Pass.GetCurrentLevel() < BattlePassActivity.LEVEL_MAX
            ? BattlePassRewardState.Lock
            : StateOfReached(isUp, isUp ? Pass.LastPayCardHasPaid_Pay : Pass.LastPayCardHasPaid_Normal);

    public static int GetCurrentRewardCount() => Pass.GetReceivePayStateCount();

    public static void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        // Case matters: the save ids of the last cards begin with "battlePass".
        if (pack.SaveID.StartsWith("battlepass", StringComparison.Ordinal))
            PackUtil.ShowRewards("Icon_GoldPass", 1, "");
    }

    public override void InitSystem()
    {
        Hud.battlePass_FinishContainer.OnClick(ClickButton);
        LoadBattlePassConfig(false);
        // Set last, so CurrentConfig gives the common look until the button has been built.
        isInit = true;
    }

    /// <summary>Takes the month's look, or the common one, and builds the button anew.</summary>
    public void LoadBattlePassConfig(bool forceUseCommon)
    {
        // March looks for "month_03". A missing or null entry leads to the common look.
        var ofMonth = forceUseCommon ? null : battlePassConfigs.GetValueOrDefault($"month_{Pass.MonthlyIndex:00}");
        isUseCommonConfig = ofMonth is null || !QVServices.GetAssetBundleService.LoadBundlesByAssets(ofMonth.GetAssetsNames());
        battlePassConfig = isUseCommonConfig ? battlePassConfigs[CommonConfig]! : ofMonth!;
        // Runs at most once more, because the forced call sets isUseCommonConfig.
        if (!BuildButton() && !isUseCommonConfig)
            LoadBattlePassConfig(true);
    }

    /// <summary>A new month has begun.</summary>
    public void Reset()
    {
        if (isInit)
        {
            // The look comes first: it makes a new button with its effect off, which the refresh
            // below then lights if rewards wait.
            LoadBattlePassConfig(false);
            ShowCreature();
            RefreshBattlePassContainer();
            uiPanel_BattlePass.OrNone()?.ShowMonthIfOpen();
        }
        // Needed even before InitSystem, since the breed may already have been looked up for the
        // old month.
        ClearRelateData();
    }

    public void ClearRelateData()
    {
        anyDefFromCurBpElfChain = null;
        SeasonPuzzleMgr.Instance.FollowPassMonth();
    }

    /// <summary>The month's last gold reward, whose chain is the breed of the month.</summary>
    public MatchObjectDefinition? GetAnyDefFromCurBpElfChain() =>
        anyDefFromCurBpElfChain ??= MatchObjectDefinition.GetDefinition(Pass.GetRewardPays().LastOrDefault()?.TemplateName);

    public void SkipCurrentLevel()
    {
        // From 29 this gives 30, and from 30 it stays at 30.
        int level = Math.Min(Pass.GetCurrentLevel() + 1, BattlePassActivity.LEVEL_MAX);
        Pass.SetLevel(level);
        Pass.SaveData();
        QVAnalyticsHelper.BattlePassEvent_skipLevel(level);
        RefreshOpenPanel();
        ScrollToCurrentLevel();
    }

    public void RefreshOpenPanel() => OpenedPanel?.RefreshData();

    public void ScrollToCurrentLevel() => OpenedPanel?.ScrollViewToCurrentPos();

    public void ClickBattlePassBtn(ShowUIType showType)
    {
        if (UIManager.Instance is not { } panels)
            return;
        // With the pass switched off, a click closes a panel that is still there instead of
        // opening one.
        if (!Pass.isOpenConfig)
        {
            panels.CloseUIPanel(uiPanel_BattlePass.OrNone());
            return;
        }
        // May begin a new month and so change the look; it has to come before the panel's name is
        // read.
        Pass.CheckMonth();
        if (!isInit)
            InitSystem();
        // The stack keeps the panel between openings.
        var panel = panels.OpenUIPanel(battlePassConfig.panelName, UILayer.Normal, showType);
        if (panel is null && !isUseCommonConfig)
        {
            // Rebuilds the button too, so that button and panel keep the same look.
            LoadBattlePassConfig(true);
            panel = panels.OpenUIPanel(battlePassConfig.panelName, UILayer.Normal, showType);
        }
        // When no pass panel was opened, the earlier reference is kept.
        uiPanel_BattlePass = panel as UIPanel_BattlePass ?? uiPanel_BattlePass;
        QVAnalyticsHelper.NormalBPInfo("show_panel");
    }

    /// <summary>Opens the panel as soon as nothing else is showing.</summary>
    public void OpenPanel() => UIManager.ShowWhenHandIsFree(false, ClickButton);

    protected override void OnCreated() => Session.Of<State>().Instance = this;

    /// <summary>
    /// A panel that exists but is hidden doesn't count, so refreshing and scrolling do nothing
    /// then.
    /// </summary>
    private UIPanel_BattlePass? OpenedPanel => uiPanel_BattlePass.OrNone() is { Object.ActiveInHierarchy: true } panel ? panel : null;

    /// <summary>
    /// The lock is tested first: without the gold pass a gold reward shows as locked, whatever its
    /// claim says.
    /// </summary>
    private static BattlePassRewardState StateOfReached(bool isUp, bool isTaken) =>
        isUp && !Pass.IsPayGoldPass ? BattlePassRewardState.Lock
        : isTaken ? BattlePassRewardState.AlreadyOpened
        : BattlePassRewardState.Ready;

    /// <summary>
    /// Looks the system up at the time of the click, so the handler isn't tied to the object that
    /// registered it.
    /// </summary>
    private static void ClickButton() => Instance?.ClickBattlePassBtn(ShowUIType.AddFirst);

    private sealed class State
    {
        public BattlePassSystem? Instance;
        public Dictionary<string, BattlePassConfig?>? Configs;
        public bool HasTrackedIcon;
    }
}
