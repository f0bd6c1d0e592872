using Zuvivi.Tests.Hud;

namespace Zuvivi.Tests.Goals;

public sealed class DailyTaskTests : ShipTest
{
    private static DailyTaskMgr Tasks => DailyTaskMgr.Instance;
    private static string IconLabel => Tasks.iconObj!.Find("Sprite_red/Label_red")!.Get<Label>()!.Text;

    [Test]
    public void TasksCountRealPlayAndPayOnce()
    {
        Assert.That(Tasks.iconObj, Is.Null);
        WinFirstLevel();
        Assert.That(Tasks.GetTaskCardData().Sum(static task => task.GetTimesDoneSoFar()), Is.Zero);
        game.Run("place Zuvivi_Grass_0 3; merge 3 true; wait 3");
        Assert.That(Task(GameActionTypeID.Create).Completed, Is.True);
        var card = OpenTasks().Object.GetBelow<UI_DailyTask_Card>()!;
        game.Click(card.btn_recive.Object);
        Task(GameActionTypeID.Create).ReceiveThisReward();
        game = game.Restart(kill: true);
        Assert.That((Task(GameActionTypeID.Create).GetIsReceived(), InOrbs("Dreamflower_1")), Is.EqualTo((true, 1)));
        Assert.That(Task(GameActionTypeID.Match).GetTimesDoneSoFar(), Is.Positive);
    }

    [Test]
    public void AllTasksButOneGiveThePrizeAndTheLadderMovesOnAtMidnight()
    {
        WinFirstLevel();
        Tasks.GetTaskCardData()[..6].ForEach(static task => task.SatisfyCount(99));
        Assert.That(Tasks.CheckFinalReward(out _, out _), Is.False);
        Tasks.GetTaskCardData()[6].SatisfyCount(1);
        int gems = Amount(CurrencyID.Premium);
        game.Click(OpenTasks().Object.GetBelow<UI_DailyTask_Cell>()!.Object.Find("Cell"));
        Tasks.ReceiveFinalReward();
        Assert.That(Amount(CurrencyID.Premium) - gems, Is.EqualTo(5));
        PassTime("+1d");
        Assert.That((DailyTaskRecorder.Instance.FRIndex, Task(GameActionTypeID.Match).Completed), Is.EqualTo((10, false)));
        Task(GameActionTypeID.Match).SatisfyCount(99);
        Assert.That(IconLabel, Does.StartWith("1/"));
        DailyTaskRecorder.Instance.LastRefreshTime -= TimeSpan.FromDays(1);
        Tasks.BringUpToDate();
        Assert.That(IconLabel, Does.StartWith("0/"), "a date that was confirmed late");
        foreach (var (before, after) in new[] { (0, 0), (21, 30), (40, 40), (41, 0) })
        {
            DailyTaskRecorder.Instance.FRIndex = before;
            Tasks.RefreshTask();
            Assert.That(DailyTaskRecorder.Instance.FRIndex, Is.EqualTo(after));
        }
    }

    [Test]
    public void EachRewardIsCollectedWhereItStands()
    {
        WinFirstLevel();
        var done = Tasks.GetTaskCardData()[3..6];
        done.ForEach(static task => task.SatisfyCount(99));
        var places = OpenTasks()
            .Object.GetAllBelow<UI_DailyTask_Card>()
            .Take(3)
            .Select(static card => ScriptedHand.PixelOf(card.btn_recive.Object))
            .ToList();
        foreach (var place in places)
        {
            game.Host.Hand.Tap(place);
            Seconds(1);
        }
        Assert.That(done.All(static task => task.GetIsReceived()), Is.True);
    }

    [Test]
    public void TheFirstWinOfADayCountsAlsoWhenTheGameStartsInTheLevel()
    {
        WinFirstLevel();
        Task(GameActionTypeID.CompleteLevel).SatisfyCount(1);
        game.Run("level Level_1_1; wait 3");
        game = game.Restart(TimeSpan.FromDays(1), kill: true);
        Assert.That((Game.InAHomeArea, Task(GameActionTypeID.CompleteLevel).Completed), Is.EqualTo((false, false)));
        game.Run("win");
        game.PassWinScreen();
        game.UntilHome();
        Assert.That(Task(GameActionTypeID.CompleteLevel).Completed, Is.True);
    }

    [Test]
    public void TheTasksDoNotAskForAShipThatTakesNothingToday()
    {
        WinFirstLevel();
        Quests.CompleteQuest();
        Assert.That(Tasks.GetTaskCardData().Select(static task => task.GoalType), Has.No.Member(GameActionTypeID.DailyQuestComplete));
        PassTime("+1d");
        Task(GameActionTypeID.DailyQuestComplete).SatisfyCount(1);
        Quests.CompleteQuest();
        Assert.That(Task(GameActionTypeID.DailyQuestComplete).Completed, Is.True, "done today, it stays");
    }

    [Test]
    public void GoLeadsToWhereTheTaskIsDone()
    {
        WinFirstLevel();
        // On the board, what waited for the panel to close shows.
        bool hasShown = false;
        var merging = OpenTasks()
            .Object.GetAllBelow<UI_DailyTask_Card>()
            .Single(static card => card.cardData.GoalType == GameActionTypeID.Match);
        UIManager.TryShowTipActionWithoutUI(canChangeScene: false, () => hasShown = true);
        game.Click(merging.btn_search.Object);
        game.Until(() => hasShown);
        foreach (
            var (kind, panel) in new[]
            {
                (GameActionTypeID.DailyQuestComplete, nameof(UIPanel_BattlePass_Weekly)),
                (GameActionTypeID.Shop, nameof(Component_UberShop)),
                (GameActionTypeID.CompleteLevel, nameof(UIPanel_ChooseLevel)),
                (GameActionTypeID.Create, ElvesBookView.Template),
                (GameActionTypeID.WatchAD, nameof(UIPanel_DailyActivity)),
            }
        )
        {
            game.Click(
                OpenTasks().Object.GetAllBelow<UI_DailyTask_Card>().Single(card => card.cardData.GoalType == kind).btn_search.Object
            );
            game.Until(() => UIManager.GetCurrentActiveUI() is { } top && (top.GetType().Name == panel || top.Name == panel), panel);
            Seconds(1);
        }
    }

    [Test]
    public void TheLessonRevealsTheIcon()
    {
        WinFirstLevel();
        UI_TutorManager.Instance.UpdateTutorState(TutorStep.Tip_DailyTask, true);
        Tasks.CheckLesson(skipSomeCondition: true);
        Seconds(2);
        game.Run("lesson Tip_DailyTask");
        game.Until(() => UI_TutorManager.Instance.IsTutoring());
        for (int i = 0; i < 20 && UI_TutorManager.Instance.IsTutoring(); i++)
        {
            Seconds(1);
            game.Host.Hand.Tap(new Vector2(640, 500));
        }
        Assert.That((DailyTaskMgr.IsValid(), Tasks.iconObj!.ActiveInHierarchy), Is.EqualTo((true, true)));
    }

    [Test]
    public void TheLessonWaitsForAPanelThatOpensMeanwhile()
    {
        bool hasBegun = false;
        UI_TutorManager.Instance.UpdateTutorState(TutorStep.Tip_DailyTask, true);
        UIManager.Instance!.CycleAll(isUseTween: false);
        Seconds(2);
        UI_TutorManager.Instance.CheckDailyTaskTutor(() => hasBegun = true);
        UIManager.Instance.OpenUIPanel("UIPanel_Setting", UILayer.Normal, ShowUIType.AddFirst, true);
        Seconds(3);
        Assert.That(hasBegun, Is.False);
        game.Host.Hand.Type(Key.Escape);
        game.Until(() => hasBegun);
    }

    private static DailyTaskCardData Task(GameActionTypeID kind) => Tasks.GetTaskCardData().Single(task => task.GoalType == kind);

    private UIPanel_DailyTask OpenTasks()
    {
        UIManager.Instance!.CycleAll(isUseTween: false);
        Seconds(1);
        game.Click(Tasks.iconObj);
        return game.Panel<UIPanel_DailyTask>();
    }
}
