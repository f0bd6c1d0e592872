namespace Zuvivi.DevTools;

/// <summary>Shortcuts for listed testers, behind a button of the settings.</summary>
public sealed partial class UIPanel_TestUserPanel : PopupUIBase
{
    private const float MergeDelay = 0.5f;
    private const int MergeSize = 3;
    private const int ManyPoints = 100_000_000;

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private Label timeOffsetTitle { get; set; } = null!;

    [Authored]
    private Label timeOffsetBtn { get; set; } = null!;

    [Authored]
    private InputField testStarFundNum { get; set; } = null!;

    [Authored]
    private KitButton addBtn { get; set; } = null!;

    [Authored]
    private KitButton subtractBtn { get; set; } = null!;

    [Authored]
    private KitButton tagBtn { get; set; } = null!;

    [Authored]
    private KitButton correctLastLoginTimeBtn { get; set; } = null!;

    [Authored]
    private KitButton merge3Btn { get; set; } = null!;

    [Authored]
    private KitButton merge3BtnTest { get; set; } = null!;

    [Authored]
    private KitButton unlockBtn { get; set; } = null!;

    [Authored]
    private KitButton sortBtn { get; set; } = null!;

    [Authored]
    private KitButton resetBtn { get; set; } = null!;

    [Authored]
    private KitButton mysteryBoxBtn { get; set; } = null!;

    [Authored]
    private KitButton btn_AddStarFund { get; set; } = null!;

    [Authored]
    private KitButton btn_ResetStarFund { get; set; } = null!;

    [Authored]
    private KitButton btn_ResetHistory { get; set; } = null!;

    [Authored]
    private KitButton btn_Draw { get; set; } = null!;

    [Authored]
    private KitButton btn_TestLevel { get; set; } = null!;

    [Authored]
    private KitButton btn_ResetMergeChallenge { get; set; } = null!;

    [Authored]
    private KitButton btn_CompleteDailyQuest { get; set; } = null!;

    [Authored]
    private KitButton btn_Score { get; set; } = null!;

    private (KitButton Button, string Text, Action Click)[] Shortcuts =>
        [
            (tagBtn, TagText, ClickTagBtn),
            (correctLastLoginTimeBtn, LocalizedText.Get("UI/Tester/Newcomer"), ClickCorrectLastLoginTimeBtn),
            (merge3Btn, LocalizedText.Get("UI/Tester/Merge"), ClickMergeBtn),
            (merge3BtnTest, LocalizedText.Get("UI/Tester/MergeAll"), ClickMergeTestBtn),
            (unlockBtn, LocalizedText.Get("UI/Tester/Heal"), ClickUnlockBtn),
            (sortBtn, LocalizedText.Get("UI/Tester/Sort"), ClickSortBtn),
            (resetBtn, LocalizedText.Get("UI/Tester/NewPeriod"), ClickResetBtn),
            (mysteryBoxBtn, LocalizedText.Get("UI/Tester/Tickets"), static () => MysteryBoxMgr.Instance.GainTicket(100, "")),
            (btn_AddStarFund, LocalizedText.Get("UI/Tester/AddStars"), () => AddStarFund(testStarFundNum)),
            (btn_ResetStarFund, LocalizedText.Get("UI/Tester/ResetStars"), ResetStarFund),
            (btn_ResetHistory, LocalizedText.Get("UI/Tester/ResetHistory"), ResetHistory),
            (btn_Draw, LocalizedText.Get("UI/Tester/DrawCard"), DrawCard),
            (btn_TestLevel, LocalizedText.Get("UI/Tester/TestLevel"), TestLevel),
            (btn_ResetMergeChallenge, LocalizedText.Get("UI/Tester/ResetChallenge"), ResetMergeChallenge),
            (btn_CompleteDailyQuest, LocalizedText.Get("UI/Tester/Wishes"), CompleteDailyQuest),
            (btn_Score, LocalizedText.Get("UI/Tester/Score"), Get1EScore),
        ];

    /// <summary>Opens the panel, if the player is a tester.</summary>
    public static void Open()
    {
        if (GameUtil.IsTestUser())
            UIManager.Instance?.OpenUIPanel("UIPanel_TestUserPanel");
    }

    public static void CompleteDailyQuest() => QuestShipCommands.CompleteWishes(DailyQuestManager.QuestsPerPass - 1);

    public static void ResetMergeChallenge() => MergeChallengeManager.Instance.DebugClearSaveData();

    public static void DrawCard() => CardManager.Instance.TryDrawCard(null);

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        addBtn.SetClick(ClickAddBtn);
        subtractBtn.SetClick(ClickSubtractBtn);
        foreach (var (button, _, click) in Shortcuts)
            button.SetClick(click);
        IsInit = true;
    }

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        if (!GameUtil.IsTestUser())
        {
            ClickCloseBtnEvent();
            return;
        }
        window.SetTitle(LocalizedText.Get("UI/Tester/Title"));
        timeOffsetTitle.Text = LocalizedText.Get("UI/Tester/DayOffset");
        foreach (var (button, text, _) in Shortcuts)
            button.SetText(text);
        ShiftDays(0);
    }

    public void ClickAddBtn() => ShiftDays(1);

    public void ClickSubtractBtn() => ShiftDays(-1);

    public static void ClickMergeBtn() => MergeAfterClosing(MergeItemManager.Instance.Merge);

    public static void ClickMergeTestBtn() => MergeAfterClosing(MergeItemManager.Instance.MergeTest);

    public static void ClickUnlockBtn()
    {
        if (GameUtil.IsTestUser())
            BoardCommands.Heal();
    }

    /// <summary>Makes the player one who never paid, as far as offers judge by the daily records.</summary>
    public static void ResetHistory()
    {
        UserDayAction.history_pay_level = 0;
        HalloweenPackManager.Instance.CheckHighestPayState();
        UserDayAction.DayUserDatas.Clear();
        UserDayAction.SaveDay();
    }

    public static void TestLevel() => DebugManager.Instance.DebugUnlockAllLevels = true;

    public static void Get1EScore() => Game.CurrentLevel?.UpdatePointsCount(ManyPoints);

    private void ShiftDays(int days) => timeOffsetBtn.Text = (NetworkHelper.testTime += days).ToThousandthString();

    private static void MergeAfterClosing(Action<int> merge)
    {
        if (!GameUtil.IsTestUser())
            return;
        UIManager.Instance?.CloseAllUI(false);
        DelayInvoke.DelayDo(() => merge(MergeSize), MergeDelay);
    }

    [Command("tester", "tester: counts you as a tester until the program ends, and tells your id for \"testers\" in services.json")]
    internal static string BecomeTester() => GameUtil.ListAsTester();
}
