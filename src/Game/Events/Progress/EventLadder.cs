/*
 * Draws an event's ladder by handing each step its threshold, fill and two rewards. SetSliders and
 * SetRewardItem work independently: the first follows the score, the second the collected level
 * and the gold pass. Both read the event's records afresh on each call, so callers repeat them
 * after a change.
 */
namespace Zuvivi.Events;

/// <summary>The twelve levels of an event's ladder, side by side.</summary>
public sealed class EventLadder : Component
{
    public const int Levels = 12;

    [Authored]
    public List<EventLadderStep> steps { get; private set; } = null!;

    /// <summary>How far the score has come from the level before to this one, from 0 to 1.</summary>
    public static float FillOf(string eventName, int level)
    {
        // A reached level is full without any arithmetic, whatever its thresholds are.
        if (level <= KXEventManager.GetProgressMaxLevel(eventName))
            return 1;
        int from = KXEventManager.GetProgressScore(eventName, level - 1);
        int to = KXEventManager.GetProgressScore(eventName, level);
        // With thresholds 100 and 300 and a score of 150 the result is 50 / 200 = 0.25. Two equal
        // thresholds give 0 instead of a division by zero.
        return to > from ? Math.Clamp((float)(EventRecorder.GetScore(eventName) - from) / (to - from), 0, 1) : 0;
    }

    public void SetSliders(string eventName)
    {
        int length = KXEventManager.GetProgressLength(eventName);
        for (int level = 1; level <= steps.Count; level++)
        {
            // Levels count from 1 and the list from 0. Steps beyond the event's length are hidden.
            steps[level - 1].Object.SetActive(level <= length);
            steps[level - 1].SetSlider(level, KXEventManager.GetProgressScore(eventName, level), FillOf(eventName, level));
        }
    }

    /// <param name="collected">The highest level whose rewards show as collected.</param>
    public void SetRewardItem(string eventName, int collected, UIScrollViewEffectClip? clip)
    {
        bool hasPass = EventRecorder.GetKXEventGoldPassState(eventName);
        // Levels without a step in the list are left out, which keeps the index below in range.
        int length = Math.Min(KXEventManager.GetProgressLength(eventName), steps.Count);
        clip?.ClearAll();
        for (int level = 1; level <= length; level++)
        {
            var step = steps[level - 1];
            step.normalCell.SetItemInfo(
                KXEventManager.GetProgressGift(eventName, level),
                level <= collected,
                OnClickRewardItem,
                clip,
                isLocked: false
            );
            step.goldCell.SetItemInfo(
                KXEventManager.GetProgressGoldGift(eventName, level),
                level <= collected,
                OnClickRewardItem,
                clip,
                isLocked: !hasPass
            );
        }
    }

    private static void OnClickRewardItem(UI_EventProgressRewardItem cell) =>
        UIUtil.ShowDrawnObjectInfoWindow(UIUtil.GetGiftRewardShowTemplateName(cell.Reward.name));
}
