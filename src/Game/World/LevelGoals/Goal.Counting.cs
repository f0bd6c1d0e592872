/*
 * Moves a goal's count towards TimesToComplete and marks the goal as full when it gets there.
 * SatisfyOnce, SetSatisfactionCount and UpdateLeafMapFogGoal store the capped count, refresh the
 * text and then may call TryComplete, which sends fog goals to their area and star goals to the
 * HUD, alarm clocks and analytics. TryComplete does nothing once isFull is set, so it announces a
 * completion a single time. Skip and ForceComplete set isFull directly, without the count check.
 */
namespace Zuvivi.Worlds;

// A goal's progress and completion.
public sealed partial class Goal
{
    private const float CompletionDelay = 0.4f;
    private const string HomeStars = "hometotalstar";

    /// <summary>Counts one action.</summary>
    public void SatisfyOnce()
    {
        if (GoalManager.IsHomeLocked)
            return;
        TimesDoneSoFar = Math.Min(TimesDoneSoFar + 1, TimesToComplete);
        UpdateCountText();
        TryComplete();
    }

    /// <summary>Takes over what was counted anew. A goal that was reached stays so, and the same count is no news.</summary>
    public void SetSatisfactionCount(int count)
    {
        // Kept before the overwrite, because the branches below compare the new, uncapped count
        // with the old one.
        int before = TimesDoneSoFar;
        TimesDoneSoFar = Math.Min(count, TimesToComplete);
        UpdateCountText();
        // An unchanged but sufficient count tries again, since a star goal without a valid slot
        // can have a full count and still be unmarked: at 5 of 5, a new count of 5 reaches
        // TryComplete.
        if (count > before || count == before && count >= TimesToComplete)
            TryComplete();
        else if (count < before && !isFull && !IsFogGoal)
            InLevel_UIEventHandler.Instance?.GoalProgressedButNotComplete(UIIndex, playFeedback: false, this);
    }

    public void TryComplete()
    {
        if (isFull)
            return;
        if (!IsFogGoal)
        {
            TryCompleteStarGoal();
            return;
        }
        if (TimesDoneSoFar < TimesToComplete)
            return;
        isFull = true;
        FogArea?.GoalComplete();
    }

    /// <summary>Marks it as reached without notifications.</summary>
    public void ForceComplete() => isFull = true;

    /// <summary>Reaches it at once.</summary>
    public void Skip()
    {
        isFull = true;
        TimesDoneSoFar = TimesToComplete;
        UpdateCountText();
        CompleteGoalInUI(0);
        if (!Game.InAHomeArea)
            return;
        QVAlarmClockManager.OnStarCountUpdated();
        UpdateHomeStars();
    }

    /// <summary>Shows on the HUD that it is reached.</summary>
    public void CompleteGoalInUI(float delay)
    {
        int slot = UIIndex;
        if (GoalManager.VerifyGoalIndex(slot))
            InLevel_UIEventHandler.Instance?.CompleteGoal(slot, this, delay);
    }

    public void UpdateCountText()
    {
        if (IsFogGoal && Game.GameState == GameStateID.InLevel)
            FogArea?.UpdateCountText();
    }

    /// <summary>Takes the leaf points that are left for this area.</summary>
    public void UpdateLeafMapFogGoal(int total)
    {
        if (total == TimesDoneSoFar)
            return;
        // Has to be computed before the count changes; a falling total only updates the text.
        bool isMore = total > TimesDoneSoFar;
        TimesDoneSoFar = Math.Min(total, TimesToComplete);
        UpdateCountText();
        if (isMore)
            TryComplete();
    }

    /// <summary>Notifies the listeners of the home's stars.</summary>
    /// <returns>How many there are.</returns>
    public static int UpdateHomeStars()
    {
        int stars = Game.CurrentLevel?.Data?.GoalsCompleteInAllChains ?? 0;
        GameStatsService.Instance.Update(HomeStars, stars);
        return stars;
    }

    private void TryCompleteStarGoal()
    {
        int slot = UIIndex;
        // Without a valid slot the goal stays unmarked, even at a full count.
        if (!GoalManager.VerifyGoalIndex(slot))
            return;
        if (TimesDoneSoFar < TimesToComplete)
        {
            // The second argument is playFeedback, which is false for score goals.
            InLevel_UIEventHandler.Instance?.GoalProgressedButNotComplete(slot, GoalType != GameActionTypeID.Score, this);
            return;
        }
        isFull = true;
        CompleteGoalInUI(CompletionDelay);
        QVAlarmClockManager.OnStarCountUpdated();
        if (Game.InAHomeArea)
        {
            // UpdateHomeStars stands first in the condition, so the listeners are notified even
            // during a tutorial; the panel is hidden only at exactly one star.
            if (UpdateHomeStars() == 1 && !UI_TutorManager.Instance.IsTutoring())
                DelayInvoke.DelayDo(static () => InLevel_UIEventHandler.Instance?.HideGoalInfoPanel(), 0.5f);
        }
        else if (Game.InAnEventArea)
        {
            QVAnalyticsHelper.SendEventQuestEvent(LocalID);
        }
    }
}
