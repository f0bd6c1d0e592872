namespace Zuvivi.BattlePass;

// The game itself doesn't call these.
public sealed partial class Component_StickyRewards_Item
{
    public void SetHighlight(bool on)
    {
        highlight.SetActive(on);
        if (on)
            icon.Punch();
    }

    public void SetRewardIcon(string rewardId) => DrawnObject.CreateIcon_ForUI(rewardId, icon, false);
}
