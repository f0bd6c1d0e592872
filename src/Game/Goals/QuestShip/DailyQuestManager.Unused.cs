namespace Zuvivi.Goals;

// The game itself doesn't call these.
public sealed partial class DailyQuestManager
{
    public string GetRewardItemName() => GetRewardItemDefinition()?.Name ?? "";

    public int GetRequestedItemLevel() => GetRequestedItemDefinition()?.VisibleLevel ?? 0;

    public int GetRewardItemLevel() => GetRewardItemDefinition()?.VisibleLevel ?? 0;

    public bool ShouldShowCompleteQuestButton() => HasQuest && IsCompleted();

    // Developer hooks without effect; the "wishes" command completes quests.
    public static void DebugResetData() { }

    public static void DebugCompleteCurQuest() { }

    public string GetNextQuestStartTimeStr() =>
        UIUtil.GetFormatTime_BySecond_TwoUnit(IsOpenQuest ? TimeSpan.Zero : GetNextQuestStartTime());
}
