namespace Zuvivi.Seasonal;

/// <summary>The phases of the merge challenge with their free and their gold rewards, the pass, and the way to the chart.</summary>
public sealed class UIPanel_MergeChallenge_Main : MergeChallengePassPanel
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_MergeChallenge_Main";

    private const int LeastRankScore = 10;
    private const int PhasesInView = 10;
    private const int TitleBadge = 3;

    // A phase's mark stands this share of a cell before the cell's end on the bar.
    private const float MarkInset = 0.2f;

    private readonly List<UI_MergeChallenge_Slot> slots = [];
    private int shownScore;
    private int shownPhase;

    [Authored]
    private SceneObject title { get; set; } = null!;

    [Authored]
    private KitBar slider { get; set; } = null!;

    [Authored]
    private MergeChallengeThemeView theme { get; set; } = null!;

    [Authored]
    private SceneObject nextLevelText { get; set; } = null!;

    [Authored]
    private KitBar nextLevelCount { get; set; } = null!;

    [Authored]
    private SceneObject btn_Rank { get; set; } = null!;

    private static bool HasRank => Challenge.RankPoint >= LeastRankScore && RisingOnTheChartsManager.Instance.GetRankState_MergeChallenge();

    /// <param name="progress">The share of the running phase that is filled.</param>
    public static float BarValue(float progress, int passed, int phases) =>
        Math.Clamp((progress + (passed == 0 && progress <= MarkInset ? 0.1f : 0) - MarkInset + passed) / Math.Max(phases, 1), 0, 1);

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        btn_Rank.OnClick(ClickRankBtn);
    }

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        if (Challenge.currentConfig is { } entry)
            theme.Show(entry);
        if (Challenge.TrySetPackDef() is { } pass)
            BlackFridayManager.Instance.CreateBFLogo(
                title,
                BlackFridayManager.Instance.CheckLimitType(pass),
                TitleBadge,
                new Vector3(440, -40, 0)
            );
        ShowProgress();
        int hidden = Challenge.GetCurrentRewardList().Count - PhasesInView;
        scrollView.InvalidateBounds();
        scrollView.DragPosition = new Vector2(hidden > 0 ? Math.Clamp((Challenge.currentPhase - PhasesInView / 2f) / hidden, 0, 1) : 0, 0);
    }

    public override void ClickBuyButton() => Challenge.BuyPass(fromCompletePanel: false);

    public void ClickRankBtn()
    {
        if (HasRank)
            UIManager.Instance!.OpenUIPanel("UIPanel_MergeChallengeRankPanel");
    }

    /// <summary>Fills the cards and the bars.</summary>
    public void ShowProgress()
    {
        (shownScore, shownPhase) = (Challenge.currentScore, Challenge.currentPhase);
        int phases = Challenge.GetCurrentRewardList().Count;
        grid.Fill(slots, "UI_MergeChallenge_Slot", phases, static (slot, phase) =>
        {
            if (Challenge.GetRewardByPhase(phase, false) is { } free && Challenge.GetRewardByPhase(phase, true) is { } vip)
                slot.SetInfo(vip.Count > 1 ? MergeChallengeCardType.PayTwo : MergeChallengeCardType.PayOne, free, vip, phase);
        });
        var track = slider.Object.Get<Widget>()!;
        track.Size = track.Size with { X = grid.CellWidth * phases };
        slider.Object.LocalPosition = slider.Object.LocalPosition with
        {
            X = grid.Object.LocalPosition.X + grid.CellWidth * (phases / 2f - 1 + MarkInset),
        };
        float progress = Challenge.GetNextLevelProgressNum();
        slider.Show(BarValue(progress, shownPhase, phases), "");
        nextLevelText.SetActive(!Challenge.IsFinishedAllPhase());
        nextLevelCount.Show(progress, Challenge.GetNextLevelProgressText());
        btn_Rank.SetActive(HasRank);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Elves go on harvesting behind the panel.
        if (isShowUI && (shownScore, shownPhase) != (Challenge.currentScore, Challenge.currentPhase))
            ShowProgress();
    }
}
