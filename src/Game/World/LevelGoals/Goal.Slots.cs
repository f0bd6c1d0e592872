namespace Zuvivi.Worlds;

// A goal in its slot on the HUD.
public sealed partial class Goal
{
    public void SetStarState(int slot)
    {
        if (
            CommonUISystem.Instance?.mainPanel.OrNone()?.GoalContainer.OrNone() is not { } container
            || slot >= container.GoalButtons_Empty.Length
        )
            return;
        bool hasChains = Game.InAHomeArea || Game.InAnEventArea;
        ShowCount(container, slot);
        container.GoalButtons_Full[slot].Find("Receive")?.SetActive(hasChains);
        container.GoalButtons_Full[slot].Find("Finish")?.SetActive(!hasChains);
        if (Game.CurrentLevel is not { State: LevelStateID.Complete })
            container.GoalButtons_Bg[slot].SetActive(!(hasChains && CheckIfLastGoal(slot)));
        container.goalStarGrid.OrNone()?.Reposition();
    }

    /// <summary>Updates the count and progress bar of a slot, without changing its visibility.</summary>
    public void ShowCount(UI_GoalContainer container, int slot)
    {
        var empty = container.GoalButtons_Empty[slot];
        empty.Find("Count_Label")?.Get<Label>().SetText(GetEmptyStarText(slot));
        if (empty.GetBelow<ProgressBar>(includeInactive: true) is { } bar && At(slot) is { } goal)
            bar.Value = (float)goal.TimesDoneSoFar / Math.Max(goal.TimesToComplete, 1);
    }

    /// <summary>Tells beside its slot how far it is.</summary>
    public void ShowProgress() => InLevel_UIEventHandler.ShowProgress(this);

    public string GetEmptyStarText(int slot) => At(slot) is { } goal ? goal.m_countLabelText : "";

    /// <summary>No star of its chain is left to be earned.</summary>
    public bool CheckIfLastGoal(int slot) =>
        At(slot) is { } goal && (goal.ChainID == GoalChainID.NONE || Game.CurrentLevel?.Data?.HasUncompletedGoals(goal.ChainID) != true);

    private static Goal? At(int slot) => GoalManager.StarGoals?.ElementAtOrDefault(slot);
}
