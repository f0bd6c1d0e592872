using System.Collections;

namespace Zuvivi.Tutorial;

// Items that flash to suggest a merge.
public sealed partial class UI_TutorManager
{
    private const int SecondsPerTurn = 5;
    private const int LastPowerWithEggHints = 3;

    private static readonly (GoalChainID Chain, int Quest, string Item, int Least)[] hintedGoals =
        [(GoalChainID.A, 1, "FairyFlower_1", 3), (GoalChainID.B, 1, "MagicOrb_1", 3), (GoalChainID.C, 2, "Loot_Orb_1_Root", 1)];

    private List<DrawnObject> runningList = [];
    private int fiveSecondCountDown = SecondsPerTurn;
    private int nextHint;
    private Routine? eggHints;

    /// <summary>Once a second: the items of the first star goals flash in turns.</summary>
    public void UpdateFallenStarTutor()
    {
        if (IsSwitchedOff || IsPending(TutorStep.Tip_FallenStar) || --fiveSecondCountDown >= 0)
            return;
        fiveSecondCountDown += SecondsPerTurn;
        foreach (var item in runningList)
            item.OrNone()?.RemoveFlashFromPotentialMatchObject();
        runningList.Clear();
        if (!IsAtHome || IsTutoring() || Game.CurrentLevel?.Data is not { } home)
            return;
        for (int i = 0; i < hintedGoals.Length; i++)
        {
            var hint = hintedGoals[nextHint];
            nextHint = (nextHint + 1) % hintedGoals.Length;
            if (!IsOpen(home, hint.Chain, hint.Quest) || Tools.GetDefAvailableObject(hint.Item, true, true) is not { } items || items.Count < hint.Least)
                continue;
            runningList = items;
            items.ForEach(static item => item.AddFlashToPotentialMatchObject());
            return;
        }
    }

    /// <summary>While the camp is young, eggs flash when there are enough of a kind.</summary>
    public IEnumerator CheckMergeEggTip()
    {
        while (true)
        {
            yield return Wait.Seconds(0.5f);
            int power = DrawnObject.TotalZuviviPower;
            if (IsTutoring() || !IsAtHome || power < 2)
                continue;
            bool isOver = power > LastPowerWithEggHints || IsSwitchedOff;
            foreach (var kind in (Tools.GetDrawnObjectsByCategoryID(CategoryID.Eggs, false, true) ?? []).GroupBy(static egg => egg.GetTemplateName))
            {
                bool flashes = !isOver && kind.Count() >= (Game.PreferZuviviMerge5 ? 5 : 3);
                foreach (var egg in kind)
                    if (flashes)
                        egg.AddFlashToPotentialMatchObject();
                    else
                        egg.RemoveFlashFromPotentialMatchObject();
            }
            if (isOver)
                yield break;
        }
    }

    private void StartEggHints() => eggHints ??= Game.Instance?.StartRoutine(CheckMergeEggTip());

    private static bool IsOpen(LevelData home, GoalChainID chain, int quest)
    {
        foreach (var goal in home.ActiveStarGoals)
            if (goal.ChainID == chain && goal.ChainQuestNumber == quest && !goal.isFull)
                return true;
        return false;
    }
}
