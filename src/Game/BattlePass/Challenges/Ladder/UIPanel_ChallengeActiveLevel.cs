namespace Zuvivi.BattlePass;

/// <summary>The ladder as a path of level buttons, with a fairy at the level that comes next.</summary>
public sealed partial class UIPanel_ChallengeActiveLevel : PopupUIBase
{
    private const float scrollFactorOnChallengeFail = 0.6f;
    private const float fairyMoveFactorOnChallengeFail = 0.3f;
    private const float RoomAboveLastButton = 250;

    private static readonly Vector3 fairyYDelta = new(0, 22, 0);

    // By level, counted from 1, for a ladder of ten; 1 is the foot of the path.
    private static readonly float[] scrollPositions = [0, 1, 0.92f, 0.84f, 0.72f, 0.6f, 0.5f, 0.38f, 0.28f, 0.18f, 0.02f];

    // The fairy's waypoints. A segment without a target is a pause.
    private readonly Queue<(Vector3? To, float Seconds)> legs = [];
    private readonly Queue<(float Pause, int Level, float Strength)> scrolls = [];
    private ChallengeActiveLevel_LootBall[] level_LootBalls = [];
    private Vector3 legStart;
    private float legTime;
    private float scrollTime;
    private int lastEnterLevelIndex;

    public bool isFirstOpenPanelWhenBackHome { get; set; }

    [Authored]
    private Label titleLabel { get; set; } = null!;

    [Authored]
    private Label ticketNumLabel { get; set; } = null!;

    [Authored]
    private Label ticketCost { get; set; } = null!;

    [Authored]
    private SceneObject adIcon { get; set; } = null!;

    [Authored]
    private ChallengeActiveLevelBtn[] levelBtns { get; set; } = [];

    [Authored]
    private SceneObject lootBalls { get; set; } = null!;

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private Widget pathTop { get; set; } = null!;

    [Authored]
    private SceneObject fairy { get; set; } = null!;

    [Authored]
    private SceneObject OnFailFairyPos { get; set; } = null!;

    [Authored]
    private SceneObject fairyHppyAnim { get; set; } = null!;

    [Authored]
    private SceneObject fairySadAnim { get; set; } = null!;

    private static ChallengeActiveManager Ladder => ChallengeActiveManager.Instance;

    private int LevelCount => Math.Clamp(Ladder.GetCurrentActiveLevelsCount(), 1, levelBtns.Length);

    private int NextIndex => Math.Clamp(Ladder.GetNextActiveLevelIndex(), 1, LevelCount);

    public static UIPanel_ChallengeActiveLevel? GetInstance() => Session.Of<Shared>().Instance.OrNone();

    public override void InitPanel()
    {
        base.InitPanel();
        Session.Of<Shared>().Instance = GetInstance() ?? this;
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        level_LootBalls = [.. lootBalls.Children.Select(static ball => ball.Get<ChallengeActiveLevel_LootBall>()!)];
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Normal);
        lastEnterLevelIndex = NextIndex;
    }

    public override void OnRefresh() => SetUIInfo(UIPriority.Unique, UITweenSpeed.Slow, UIMultiOpenType.OnlyOne, UICycleType.Cycle);

    public override void OnShowBegin()
    {
        SetTicketInfo();
        SetTitle();
        ShowLevelAnim();
    }

    public override void OnHideBegin()
    {
        legs.Clear();
        scrolls.Clear();
    }

    public override void ClickCloseBtnEvent()
    {
        ChallengeActiveManager.ReleaseRewards();
        base.ClickCloseBtnEvent();
    }

    [Authored]
    public void OnClickGetMoreTicketBtn() => Ladder.OfferTicket();

    public void SetTicketInfo()
    {
        Ladder.ShowTicketNum(ticketNumLabel);
        ticketCost.Text = Ladder.GetTicketCost().ToThousandthString();
        adIcon.SetActive(ChallengeActiveRecorder.Instance.GetBuyTicketNum() == 0);
    }

    protected override void OnFrame()
    {
        float seconds = Session.Clock.UnscaledFrameTime;
        if (scrolls.TryPeek(out var scroll) && (scrollTime += seconds) >= scroll.Pause)
        {
            scrolls.Dequeue();
            scrollTime = 0;
            float share = LevelCount > 1 ? (1 - scrollPositions[scroll.Level]) / (1 - scrollPositions[LevelCount]) : 0;
            UIUtil.ScrollViewMoveToValueWithSpring(scrollView, -1, 1 - share, scroll.Strength);
        }
        if (!legs.TryPeek(out var leg))
            return;
        if (legTime == 0)
        {
            legStart = fairy.LocalPosition;
            Face((leg.To ?? legStart) - legStart);
        }
        legTime += seconds;
        float part = Math.Min(legTime / leg.Seconds, 1);
        fairy.LocalPosition = Vector3.Lerp(legStart, leg.To ?? legStart, part * (2 - part));
        if (part < 1)
            return;
        legs.Dequeue();
        legTime = 0;
    }

    private void SetTitle() => titleLabel.Text = LocalizedText.Get("Script/Active_Challenge");

    private void ShowLevelAnim()
    {
        var levels = Ladder.GetCurrentActiveLevelDatas();
        SetLevelBtns(levels);
        SetLevelLootBalls(levels);
        int last = Math.Min(lastEnterLevelIndex, LevelCount);
        int next = NextIndex;
        SetScrollViewPos(last, next);
        SetFairyPos(last, next);
        lastEnterLevelIndex = next;
    }

    private void SetLevelBtns(List<LevelData> levels)
    {
        for (int i = 0; i < levelBtns.Length; i++)
        {
            levelBtns[i].Object.SetActive(i < levels.Count);
            if (i < levels.Count)
                levelBtns[i].SetLevel(levels[i], i + 1);
        }
        pathTop.Object.LocalPosition = new Vector3(0, PlaceOf(LevelCount).Y + RoomAboveLastButton, 0);
    }

    private void SetLevelLootBalls(List<LevelData> levels)
    {
        for (int i = 0; i < level_LootBalls.Length; i++)
            level_LootBalls[i]
                .SetInfo(i < levels.Count && !levels[i].EverCompleted, i < levels.Count ? Ladder.GetLevelRewards(levels[i]) : []);
    }

    private void SetScrollViewPos(int last, int next)
    {
        scrolls.Clear();
        scrollTime = 0;
        if (next >= last)
        {
            scrolls.Enqueue((0, next, 8));
            return;
        }
        scrolls.Enqueue((0, last, 8));
        scrolls.Enqueue((1.5f, next + (last - next) / 2, scrollFactorOnChallengeFail * 0.5f));
        scrolls.Enqueue((0.2f, next, scrollFactorOnChallengeFail));
    }

    private void SetFairyPos(int last, int next)
    {
        legs.Clear();
        legTime = 0;
        Vector3 from = PlaceOf(last);
        Vector3 to = PlaceOf(next);
        bool isAway = Vector3.Distance(fairy.LocalPosition, from) > 1;
        fairy.LocalPosition = from;
        SetMood(isHappy: true);
        if (last == next)
        {
            if (next > 1 || !isAway)
                return;
            fairy.LocalPosition = OnFailFairyPos.LocalPosition;
            legs.Enqueue((to, 2));
        }
        else if (next == 1 && !Ladder.challengeOnLevelSuccess)
        {
            legs.Enqueue((null, 1.5f));
            legs.Enqueue((OnFailFairyPos.LocalPosition, fairyMoveFactorOnChallengeFail * (last - 1) + 2.5f));
            legs.Enqueue((null, 1));
            legs.Enqueue((to, 2.5f));
        }
        else if (last == next - 1)
        {
            legs.Enqueue((null, 0.3f));
            legs.Enqueue((from + fairyYDelta with { X = (to.X - from.X) / 100 }, 0.7f));
            legs.Enqueue((to, 1.5f));
        }
        else
        {
            legs.Enqueue((to, 2.5f));
        }
    }

    private Vector3 PlaceOf(int level) => levelBtns[level - 1].Object.LocalPosition + fairyYDelta;

    private void Face(Vector3 way)
    {
        if (way.Y > 0 || way.Y < 0 && !Ladder.challengeOnLevelSuccess)
            SetMood(isHappy: way.Y > 0);
        if (way.X * fairy.LocalScale.X > 0)
            fairy.LocalScale = fairy.LocalScale with { X = -fairy.LocalScale.X };
    }

    private void SetMood(bool isHappy)
    {
        fairyHppyAnim.SetActive(isHappy);
        fairySadAnim.SetActive(!isHappy);
    }

    private sealed class Shared
    {
        public UIPanel_ChallengeActiveLevel? Instance;
    }
}
