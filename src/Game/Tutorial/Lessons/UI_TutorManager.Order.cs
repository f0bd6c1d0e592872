using static Zuvivi.Tutorial.TutorStep;

namespace Zuvivi.Tutorial;

// Which lesson of the camp comes next. Some also begin by themselves, with the fog, the item or the panel that they are about.
public sealed partial class UI_TutorManager
{
    private const string Egg = "Zuvivi_Grass_0", SecondEgg = "Zuvivi_Crimson_0";
    private const string Tuft = "PlainGrass", Seedling = "Dreamflower_1", Flower = "Dreamflower_2";
    private const string Lantern = "Life_Orb_1_Root";
    private const string Coin = "Magic_Coin_1_Root";
    private const string Nest = "Guide_Elf_Treant_Nest_Tutorial";
    private const string Star = "Fallen_Star_1";
    private const string FirstSoulEgg = "Element_SoulEgg_5", SecondSoulEgg = "Element_SoulEgg_6";
    private const int Group = 3, EggsForBook = 5;
    private const int LivingCellsForStar = 25;

    // Long enough for the elf to reach its flower, which the fog's tip waits for.
    private const float SecondsUntilGreyLand = 6;

    private const float SecondsToNextLesson = 0.6f;

    // New land, or a star that has just fallen, is what the player wants to see to first.
    private const float SecondsToLookAround = 3, SecondsForStar = 120;
    private const float SecondsUntilReward = 3, SecondsForReward = 20;
    private const float SecondsBetweenNews = 180, SecondsToBreathe = 30, LongestPutOff = 15;

    // The first whose predecessor is done, and whose condition holds, comes next.
    private static readonly NextLesson[] order =
    [
        new(SD_MysteryIsland, null, static () => true),
        new(SD_ZuviviEggs, SD_MysteryIsland, static () => Available(Egg) >= Group) { IsPast = static () => Available(Egg) < Group },
        new(Tip_EvilFog, SD_ZuviviEggs, static () => DrawnObject.TotalZuviviPower > 0) { IsPast = static () => IsGone(FogGroupID.A0), CountsAtOnce = true },
        new(SD_MergeStep1, Tip_EvilFog, static () => IsGone(FogGroupID.A0)) { IsPast = static () => IsGone(FogGroupID.A0) && Available(Tuft) < Group },
        new(SD_MergeStep2, SD_MergeStep1, static () => true) { IsPast = static () => Available(Seedling) < Group },
        new(Tome_Essence, SD_MergeStep2, static () => Available(Flower) > 0),
        new(Tome_DeadLand, Tome_Essence, static () => Instance.SecondsSinceLesson > SecondsUntilGreyLand) { CountsAtOnce = true },
        new(SD_TapBall, Tome_Essence, static () => Available(Lantern) > 0) { IsPast = static () => InSight(Lantern) == 0 },
        new(SD_MergeStep3, SD_TapBall, static () => true) { IsPast = static () => InSight(SecondEgg) < Group, LastPart = 4 },
        new(Tip_TapCoin, SD_MergeStep3, static () => Available(Coin) > 0)
            { IsPast = static () => !IsPending(Tip_ItemStore) || TomeTip.EverViewed(nameof(Tip_TapCoin)) || IsGone(FogGroupID.A) && InSight(Coin) == 0 },
        new(Tip_ItemStore, Tip_TapCoin, static () => true) { FollowsAtOnce = true },
        new(Tome_TapEggNests, SD_MergeStep3, static () => Available(Nest) > 0) { IsPast = static () => IsGone(FogGroupID.B) && InSight(Nest) == 0 },
        new(Tip_ZuviviBook, Tome_TapEggNests, static () => Available(Egg) >= EggsForBook) { IsPast = static () => Available(Egg) < EggsForBook && InSight(Nest) == 0 },
        new(Tip_HomeLevelGoal, null, static () => IsGone(FogGroupID.C)),
        new(Tip_FallenStar, Tip_HomeLevelGoal, static () => IsGone(FogGroupID.C) && Board.Instance is { LivingCells.Count: >= LivingCellsForStar } && (Available(Star) > 0 || Instance.SecondsSinceLesson > SecondsToBreathe)),
        new(Tip_AllAsleep, Tip_EvilFog, static () => Component_MonsterHome.AreAllInBed && (Available(Star) == 0 || Instance.SecondsSinceLesson > SecondsForStar)),
        new(Tip_SoulEgg1, null, static () => IsGone(FogGroupID.D)) { IsPast = static () => IsGone(FogGroupID.D) && Available(FirstSoulEgg) == 0 },
        new(Tip_SoulEgg2, Tip_SoulEgg1, static () => IsGone(FogGroupID.D)) { IsPast = static () => IsGone(FogGroupID.D) && Available(SecondSoulEgg) == 0 },
        new(Tip_DiscoverUnLock, Tip_SoulEgg2, static () => IsGone(FogGroupID.D)) { BringsButton = true },

        new(Tip_ClickLevelRewardLootOrb, null, TutorRunQuery.ClickLevelRewardLootOrb) { IsOfHomecoming = true },
        new(Tip_PremiumLand, null, static () => TutorRunQuery.PremiumLand_BeforeLevel4() || TutorRunQuery.PremiumLand_Level4()) { IsOfHomecoming = true },
        // The gift lies in the calendar.
        new(Tip_FreshMan, null, static () => !IsCalendarAwaited && (TutorRunQuery.FreshManEnergy_BeforeLevel4() || TutorRunQuery.FreshManEnergy_Level4()
            || TutorRunQuery.PremiumLandPurchered_BeforeLevel4() || TutorRunQuery.PremiumLandPurchered_Level4()))
            { IsOfHomecoming = true, IsPast = static () => !FreshmanRewardSystem.Instance.IsEnergyNeverCollected },
        new(Tip_WeekBattlePass, null, TutorRunQuery.WeekBattlePass_Level10) { IsOfHomecoming = true },

        new(Tip_DailyTask, null, static () => DailyTaskMgr.Instance.IsLessonDue) { BringsButton = true },
        new(Tip_UnlockChest, null, static () => Component_VictoryChestsEntryButton.IsOnHud) { IsNews = true },
        new(Tip_Friend_1, null, static () => Instance.CheckFriendTutor(DrawnObject.TotalZuviviPower)) { IsNews = true, IsForAll = true },
        new(Tip_MonthCard, Tip_Friend_1, TutorRunQuery.MonthCard) { IsNews = true },
        new(Tip_ClickBattlePass, Tip_MonthCard, TutorRunQuery.BattlePassFogD) { IsNews = true },
    ];

    private double lessonBegunAt, lessonEndedAt, mapClosedAt = double.NegativeInfinity, landCameAt = double.NegativeInfinity;
    private bool isMapClosed, hasBroughtNews;
    private (TutorStep Lesson, double At, int Step)? putOff;

    // The running lesson was put off before.
    private bool IsResumed => putOff is { } before && IsRunThisTutorNow(before.Lesson);

    /// <summary>The running lesson was put off after this step.</summary>
    internal bool IsStepRepeated => IsResumed && CurrentRunningDataIndex_ < putOff!.Value.Step;

    // These aren't shown again.
    private bool WasSeen(UI_TutorAtomBaseData step) => IsStepRepeated && step is UI_TutorBtnUnlock or UI_TutorShowTips;

    /// <summary>Its button hasn't come yet.</summary>
    private static bool IsCalendarAwaited => LoginRewardSystem.IsBehindFog || !HudEntrance.HasCome(MainPanel?.btn_logInReward);

    private double SecondsSinceLesson => Session.Clock.UnscaledTime - lessonEndedAt;

    /// <summary>A win has brought the player home. Each homecoming has one lesson, but the first has enough to show.</summary>
    public void BeginHomecoming() => hasBroughtNews = false;

    /// <summary>The player has closed the level map.</summary>
    /// <returns>Whether a lesson follows.</returns>
    public bool EndHomecoming()
    {
        mapClosedAt = Session.Clock.UnscaledTime;
        // What is due only later waits for the next homecoming.
        return isMapClosed = !hasBroughtNews && !TutorRunQuery.IsFirstHomecoming && Array.Exists(order, lesson => lesson.IsOfHomecoming && IsNext(lesson));
    }

    /// <summary>A lesson is about to present a button: other icons let it go first.</summary>
    public bool IsButtonDue => Array.Exists(order, lesson => lesson.BringsButton && IsNext(lesson));

    /// <summary>A lesson is about to begin that waits for nothing but a quiet moment.</summary>
    public bool IsLessonDue => Array.Exists(order, lesson => lesson is { IsOfHomecoming: false, IsNews: false, BringsButton: false } && IsNext(lesson));

    /// <summary>The level map has closed after a win, and a lesson is about to begin.</summary>
    public bool IsHomecomingLessonDue => isMapClosed && Array.Exists(order, lesson => lesson.IsOfHomecoming && IsNext(lesson));

    /// <summary>A lesson decides what the player may do on the board. While its new button flies to its place, that is everything.</summary>
    public bool HoldsBoard => IsTutoring() && (UIManager.HasUI || GetCureentRunningIndexData() is not UI_TutorBtnUnlock);

    /// <summary>Whether a lesson has begun or ended since then.</summary>
    public bool HasTaughtSince(double time) => IsTutoring() || lessonEndedAt > time;

    private void PutOff(NextLesson lesson)
    {
        var text = UI_TutorLayer_.guideTomeTipDlg;
        bool isRead = text.IsOpen && text.LeavePage();
        if (IsLastStep && (isRead || lesson.IsPast?.Invoke() == true))
        {
            // It wouldn't come again, but its last text still can.
            var tip = isRead ? null : text.Tip;
            FinishCurrentTutor();
            UIManager.ShowTip(() => tip?.Show());
            return;
        }
        int next = CurrentRunningDataIndex_ + (isRead ? 1 : 0);
        GetCureentRunningIndexData()?.OnEndTutor(UI_TutorLayer_);
        ClearPresentation();
        Leave();
        CameraManager.Instance?.ReleaseForTutor();
        Monster.PausedByGuide = false;
        UpdateTutorState(lesson.Step, true);
        if (lesson.IsOfHomecoming)
            (isMapClosed, hasBroughtNews) = (true, false);
        putOff = (lesson.Step, Session.Clock.UnscaledTime, next);
    }

    private static bool IsPending(TutorStep step) => Instance.GetTutorState(step);

    private static int Available(string item) => Tools.GetDefAvailableObject(item, removeDead: true, removeInFog: true)?.Count ?? 0;

    /// <summary>Also those on grey land.</summary>
    private static int InSight(string item) => Tools.GetDefAvailableObject(item, removeDead: false, removeInFog: true)?.Count ?? 0;

    private static bool IsGone(FogGroupID group) => Board.Instance?.m_fogMap?.IsExistFogArea(group) == false;

    private void RunNextLesson()
    {
        if (IsFogLifting || !IsBoardLocked && Session.Clock.UnscaledTime - landCameAt < SecondsToLookAround)
            return;
        TeachSoulEggsAgain();
        foreach (var lesson in order)
        {
            if (IsPending(lesson.Step) && IsOpen(lesson) && lesson.IsPast?.Invoke() == true)
            {
                if (lesson.LastPart > 0)
                {
                    if (!IsItsMoment(lesson))
                        continue;
                    putOff = (lesson.Step, Session.Clock.UnscaledTime, lesson.LastPart);
                    Start(lesson);
                    return;
                }
                UpdateTutorState(lesson.Step, false);
                CommonUISystem.ShowButtonsOfFinishedLessons();
            }
            else if (IsNext(lesson) && IsItsMoment(lesson))
            {
                Start(lesson);
                return;
            }
        }
    }

    private bool IsOpen(NextLesson lesson) => (IsNewPlayer || lesson.IsForAll) && (lesson.After is not { } before || !IsPending(before));

    private bool IsNext(NextLesson lesson) => IsPending(lesson.Step) && IsOpen(lesson) && lesson.IsDue();

    private bool IsItsMoment(NextLesson lesson) => lesson switch
    {
        { IsOfHomecoming: true } => isMapClosed && InputManager.IsHandFree && (lesson.Step == Tip_ClickLevelRewardLootOrb || !IsRewardWaiting),
        { IsNews: true } => SecondsSinceLesson >= SecondsBetweenNews && HudNews.MayCome && InputManager.IsHandFree,
        { BringsButton: true } => SecondsSinceLesson >= SecondsToBreathe && HudNews.MayCome && InputManager.IsHandFree,
        _ => lesson.Step != putOff?.Lesson || InputManager.IsHandFree || Session.Clock.UnscaledTime - putOff.Value.At > LongestPutOff,
    };

    /// <summary>What the won island has brought comes first, unless the player leaves it there.</summary>
    internal bool IsRewardWaiting => Session.Clock.UnscaledTime - mapClosedAt is var seconds
        && (seconds < SecondsUntilReward || seconds < SecondsForReward && DrawnObject.Owned(CategoryID.LootOrbs).Count > 0);

    private void Start(NextLesson lesson)
    {
        if (lesson.IsOfHomecoming)
            (isMapClosed, hasBroughtNews) = (false, true);
        if (lesson.Step == Tip_MonthCard)
            HudEntrance.Present(MainPanel?.btn_dailyPass);
        if (lesson.Step == Tip_FreshMan)
            IntroduceFreeEnergy();
        else if (lesson.Step == Tip_DailyTask)
            DailyTaskMgr.Instance.CheckLesson(skipSomeCondition: true);
        else
            RunTutorWithTutorStep(lesson.Step, lesson.IsForAll);
        if (lesson.CountsAtOnce)
            UpdateTutorState(lesson.Step, false);
    }

    // The game was closed while their fog lifted, and has taught them over the closed fog.
    private void TeachSoulEggsAgain()
    {
        if (!IsNewPlayer || IsGone(FogGroupID.D) || IsPending(Tip_SoulEgg1) || !IsPending(Tip_DiscoverUnLock))
            return;
        UpdateTutorState(Tip_SoulEgg1, true);
        UpdateTutorState(Tip_SoulEgg2, true);
    }

    /// <param name="After">The lesson that comes before it.</param>
    private sealed record NextLesson(TutorStep Step, TutorStep? After, Func<bool> IsDue)
    {
        /// <summary>The player has done without it what it teaches.</summary>
        public Func<bool>? IsPast { get; init; }

        /// <summary>The step from which on it teaches something else, which is still new then.</summary>
        public int LastPart { get; init; }

        /// <summary>It counts as done as soon as it has begun.</summary>
        public bool CountsAtOnce { get; init; }

        /// <summary>It goes on where its predecessor ended: in between the board isn't free, and mustn't look so.</summary>
        public bool FollowsAtOnce { get; init; }

        /// <summary>It comes when the level map has closed after a win, and alone.</summary>
        public bool IsOfHomecoming { get; init; }

        /// <summary>It presents a new button, and keeps some minutes from the last lesson.</summary>
        public bool IsNews { get; init; }

        /// <summary>It presents a new button as soon as one may come.</summary>
        public bool BringsButton { get; init; }

        /// <summary>It comes for players, too, who are no longer new.</summary>
        public bool IsForAll { get; init; }
    }
}
