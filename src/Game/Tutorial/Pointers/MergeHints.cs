/*
 * Runs two separate hints that make items on the home board blink. FlashForGoals is driven by its
 * caller's ticks and picks one open star goal per turn, remembering the blinking items so that the
 * next turn can stop them. FlashEggs is a routine that StartWithEggs launches; it checks the eggs
 * again every half second until the camp has grown. Both hold back during lessons and away from
 * home.
 */
using System.Collections;

namespace Zuvivi.Tutorial;

/// <summary>Items that flash to suggest a merge.</summary>
public sealed class MergeHints : SingletonClass<MergeHints>
{
    private const int SecondsPerTurn = 5;
    private const int LastPowerWithEggHints = 3;

    private static readonly (GoalChainID Chain, int Quest, string Item, int Least)[] hintedGoals =
    [
        (GoalChainID.A, 1, "FairyFlower_1", 3),
        (GoalChainID.B, 1, "MagicOrb_1", 3),
        (GoalChainID.C, 2, "Loot_Orb_1_Root", 1),
    ];

    private List<DrawnObject> runningList = [];
    private int fiveSecondCountDown = SecondsPerTurn;
    private int nextHint;
    private Routine? eggHints;

    private static UI_TutorManager Lessons => UI_TutorManager.Instance;

    /// <summary>Once a second: the items of the first star goals flash in turns.</summary>
    public void FlashForGoals()
    {
        // The countdown only moves when the first two checks pass. From 5, the sixth counted call
        // is the first turn; adding 5 to -1 leaves 4, so later turns come on each fifth call.
        if (Lessons.IsSwitchedOff || !Milestone.Stars.IsReached() || --fiveSecondCountDown >= 0)
            return;
        fiveSecondCountDown += SecondsPerTurn;
        // Stopping comes before the checks below, so old hints also end when a lesson runs or the
        // player has left home.
        foreach (var item in runningList)
            item.OrNone()?.Marks.StopBlinking();
        runningList.Clear();
        if (!UI_TutorManager.IsAtHome || Lessons.IsTutoring() || Game.CurrentLevel?.Data is not { } home)
            return;
        for (int i = 0; i < hintedGoals.Length; i++)
        {
            var hint = hintedGoals[nextHint];
            // Moves on even when the hint is skipped, so the next turn starts after the last one
            // tried and no goal holds up the others.
            nextHint = (nextHint + 1) % hintedGoals.Length;
            if (
                !IsOpen(home, hint.Chain, hint.Quest)
                || Tools.GetDefAvailableObject(hint.Item, true, true) is not { } items
                || items.Count < hint.Least
            )
                continue;
            runningList = items;
            items.ForEach(static item => item.Marks.Blink());
            return;
        }
    }

    /// <summary>While the camp is young, eggs flash when there are enough of a kind.</summary>
    public IEnumerator FlashEggs()
    {
        while (true)
        {
            yield return Wait.Seconds(0.5f);
            int power = DrawnObject.TotalZuviviPower;
            if (Lessons.IsTutoring() || !UI_TutorManager.IsAtHome || power < 2)
                continue;
            // Eggs flash only at power 2 or 3. Once over, this last pass stops every egg's
            // blinking before the routine ends.
            bool isOver = power > LastPowerWithEggHints || Lessons.IsSwitchedOff;
            foreach (
                var kind in (Tools.GetDrawnObjectsByCategoryID(CategoryID.Eggs, false, true) ?? []).GroupBy(static egg =>
                    egg.GetTemplateName
                )
            )
            {
                bool flashes = !isOver && kind.Count() >= (Game.PreferZuviviMerge5 ? 5 : 3);
                foreach (var egg in kind)
                    if (flashes)
                        egg.Marks.Blink();
                    else
                        egg.Marks.StopBlinking();
            }
            if (isOver)
                yield break;
        }
    }

    /// <summary>
    /// The field isn't cleared when the routine ends, so later calls don't start it again; without
    /// a Game instance it stays null and a later call can.
    /// </summary>
    public void StartWithEggs() => eggHints ??= Game.Instance?.StartRoutine(FlashEggs());

    private static bool IsOpen(LevelData home, GoalChainID chain, int quest)
    {
        foreach (var goal in home.ActiveStarGoals)
            if (goal.ChainID == chain && goal.ChainQuestNumber == quest && !goal.isFull)
                return true;
        return false;
    }
}
