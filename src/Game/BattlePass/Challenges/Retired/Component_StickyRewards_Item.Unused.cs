namespace Zuvivi.BattlePass;

// Members of the agreed interface that the game itself doesn't use.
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
