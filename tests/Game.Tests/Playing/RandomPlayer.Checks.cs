using System.Text.RegularExpressions;

namespace Zuvivi.Tests.Playing;

// What must hold whatever the player does.
internal sealed partial class RandomPlayer
{
    private const int MostTries = 80;

    private static readonly CurrencyID[] savedCurrencies = [CurrencyID.Emblems, CurrencyID.Stone, CurrencyID.Premium];

    private (string Lesson, int Step) followedStep;
    private int triesInStep;
    private bool isSelling;
    private int expectedPower;
    private List<(ulong Guid, string Kind, MatchStateID State, Vector2 At)> powerHolders = [];

    // The power at the last clean quit: a kill may lose what came since, but no more.
    private int savedPower;

    private static UI_TutorManager Lessons => UI_TutorManager.Instance;

    private static bool IsAtHome => Game.GameState == GameStateID.InLevel && Game.InHomeCampArea;

    private static bool IsFree =>
        Game.GameState == GameStateID.InLevel
        && Game.CurrentLevel is { State: not (LevelStateID.Complete or LevelStateID.Defeat) }
        && !UIManager.HasUI
        && !Lessons.IsTutoring()
        && !UIPanel_TomeTipDialog.IsShowing
        && GuidePlayManager.IsNoPlay;

    private void Check()
    {
        // Some of the input falls into the loading screens.
        if (!IsLoaded && Chance(0.5))
            WaitForLoading();
        foreach (var currency in Enum.GetValues<CurrencyID>())
            if (Currencies.GetBaseCurrencyCaps(currency) >= 0 && Currencies.GetCurrencyAmount(currency) < 0)
                Fail($"{currency} is below zero");
        CheckPower();
        if (Actions % 10 == 0)
            CheckLabels();
        // Until the second elf the HUD has no buttons.
        if (
            Actions % 50 == 0
            && !Lessons.IsPending(TutorStep.SD_MergeStep3)
            && !PassUntil(() => Lessons.IsTutoring() || UIManager.HasUI || NextControl() is not null, 60)
        )
            FailAsStuck("no control takes clicks");
        if (Actions % 10 == 0 && !PassUntil(static () => FindLeftover() is null, 30))
            FailAsStuck(FindLeftover()!);
        if (Actions % 10 == 0 && IsFree)
            CheckItemsComeToRest();
    }

    /// <summary>What a panel, lesson or gesture has left behind; all of it is fine for a moment.</summary>
    private static string? FindLeftover()
    {
        if (TopPanel is { Object.ActiveInHierarchy: false } hidden && IsLoaded && !Lessons.IsTutoring())
            return $"{hidden._templateName} is on top, but doesn't show";
        if (!IsFree)
            return null;
        if (World.Current.FindAll<PopupUIBase>().Find(static panel => panel.isShowUI) is { } stray)
            return $"{stray.Name} shows, but isn't on the stack";
        if (Game.IsSimulationPaused)
            return "the level stays paused";
        if (InputManager.IsZoomDisabled || Monster.PausedByGuide || !VoskUIManager.Instance.IsInteractable)
            return "a lesson's lock stays";
        if (MasterObjectMover.Instance.State == ObjectMovementStateID.ObjectDragging)
            return "an item stays in the hand";
        return
            DrawnObject
                .GetAllDrawnObjects()
                .Find(static item =>
                    item is { Idle: true, IsAMonster: false, m_metaCell: { HasCell: true } cells }
                    && !cells.IsFullyOccupiedBy(item, false)
                    && !cells.IsOverlapObject(item)
                )
                is { } loose
            ? $"{loose.GetTemplateName} doesn't hold its cells"
            : null;
    }

    private void CheckItemsComeToRest()
    {
        static bool IsUnderWay(DrawnObject item) =>
            item.Exists()
            && item.MatchState switch
            {
                MatchStateID.SwoopingToCell
                or MatchStateID.SwoopingToOffGridLocation
                or MatchStateID.Matching
                or MatchStateID.FlyingToUI
                or MatchStateID.Dying => true,
                // A selected item keeps its merge partners reserved until it is deselected.
                MatchStateID.ReservedForMatch or MatchStateID.ReservedForMatchRecheck => MasterObjectMover.Instance.State
                    == ObjectMovementStateID.None,
                _ => false,
            };

        var moving = DrawnObject.GetAllDrawnObjects().FindAll(IsUnderWay);
        if (!PassUntil(() => !IsFree || (moving = moving.FindAll(IsUnderWay)).Count == 0, 30))
            FailAsStuck(
                $"{moving[0].GetTemplateName} stays in the state {moving[0].MatchState}"
                    + $"\nat {moving[0].Position2D}, from {moving[0].m_metaCell} to {moving[0].m_targetMetaCell}"
            );
    }

    /// <summary>Quitting costs no coins, stone or gems.</summary>
    private void CheckNothingLost(int[] before)
    {
        foreach (var (currency, had) in savedCurrencies.Zip(before))
            if (IsLoaded && Currencies.GetCurrencyAmount(currency) < had)
                Fail($"a restart lost {currency}\nfrom {had} to {Currencies.GetCurrencyAmount(currency)}");
    }

    private void OnLogged(Weight weight, string text)
    {
        // Amounts stop at zero, so an overdraft shows only in the log.
        if (weight == Weight.Error || text.StartsWith(Currencies.OverdraftWarning, StringComparison.Ordinal))
            Fail(text);
        else if (weight == Weight.Warning)
            Warnings.Add(text);
    }

    private void WaitForLoading()
    {
        if (!PassUntil(static () => IsLoaded, 90))
            FailAsStuck($"the game stays in the state {Game.GameState}");
    }

    private void CheckLabels()
    {
        foreach (var label in World.Current.FindAll<Label>())
            if (label is { FinalAlpha: > 0.05f, Text: { } text } && BrokenText().IsMatch(text))
                Fail($"{NameOf(label.Object)} shows \"{text}\"");
    }

    private void CheckPower()
    {
        if (!IsAtHome || Game.IsShuttingDown)
            return;
        // A merge takes its elves away before the new one comes.
        if (!isSelling && !PassUntil(() => !IsAtHome || DrawnObject.TotalZuviviPower >= expectedPower, 5))
            Fail(
                $"the power dropped without a sale\nfrom {expectedPower} to {DrawnObject.TotalZuviviPower}; gone: {string.Join(", ", powerHolders.ExceptBy(FindPowerHolders().Select(static holder => holder.Guid), static holder => holder.Guid))}"
            );
        if (IsAtHome)
            (expectedPower, powerHolders) = (DrawnObject.TotalZuviviPower, FindPowerHolders());
        savedPower = Math.Min(savedPower, expectedPower);
        isSelling &= UIManager.HasUI;
    }

    private static List<(ulong Guid, string Kind, MatchStateID State, Vector2 At)> FindPowerHolders() =>
        DrawnObject
            .GetAllDrawnObjects()
            .FindAll(static item => item.ShouldCountZuviviPower())
            .ConvertAll(static item => (item.GUID, item.GetTemplateName, item.MatchState, item.Position2D));

    /// <summary>Leaves the panel on top by Escape or, failing that, by any of its controls.</summary>
    private void LeavePanels()
    {
        var top = TopPanel;
        for (int tries = 0; top is not null && TopPanel == top && !Lessons.IsTutoring() && !Application.IsQuitting; tries++)
        {
            if (tries == MostTries)
            {
                FailAsStuck($"{top._templateName} can't be left");
                return;
            }
            if (tries % 3 == 0)
                Escape();
            else
                Click(NextControl() ?? AnyPixel);
            Pass(0.6f);
        }
    }

    /// <summary>Does what the running lesson or tip shows.</summary>
    /// <returns>False when none is running.</returns>
    private bool FollowLesson()
    {
        if (!Lessons.IsTutoring())
            followedStep = default;
        if (!Lessons.IsTutoring() && !UIPanel_TomeTipDialog.IsShowing && (GuidePlayManager.Finger?.Move is null || UIManager.HasUI))
            return false;
        var step = (Lessons.CurrentTutorName, Lessons.GetCurrentRunningDataIndex());
        (followedStep, triesInStep) = (step, step == followedStep ? triesInStep + 1 : 0);
        if (triesInStep == MostTries)
            FailAsStuck($"the lesson {step.CurrentTutorName} stays at step {step.Item2}");
        else if (Lessons.IsCurrentTutorShowingTip() || UIPanel_TomeTipDialog.IsShowing)
            Click(new Vector2(Screen.Width, Screen.Height) / 2);
        else if ((LessonStage.Instance.WorldMask?.Move ?? GuidePlayManager.Finger?.Move) is var (from, to) && !UIManager.HasUI)
            Drag(ScriptedHand.PixelOf(from + itemMiddle), ScriptedHand.PixelOf(to + itemMiddle));
        else if (LessonStage.Instance.WorldMask is { ClickPoint: { } twice, WantsDoubleClick: true })
            DoubleClick(ScriptedHand.PixelOf(twice));
        else if (LessonStage.Instance.WorldMask is { ClickPoint: { } once })
            Click(ScriptedHand.PixelOf(once));
        else if (LessonStage.Instance.Highlight is { } copy && ControlCopy.ButtonOf(copy.Copy) is { } button)
            Click(ScriptedHand.PixelOf(button));
        else
            ClickControl();
        return true;
    }

    private void FailAsStuck(string fault)
    {
        Fail(fault);
        isStuck = true;
    }

    private void Fail(string fault)
    {
        Trace?.Invoke("FAULT " + fault);
        Faults.TryAdd(fault, [.. lastActions]);
    }

    // A negative time, no number, or an unfilled placeholder.
    [GeneratedRegex(@"(^|[\s:/])-\d+([dhms](?![a-z])|:)|\bNaN\b|\{[\w#]+\}")]
    private static partial Regex BrokenText();
}
