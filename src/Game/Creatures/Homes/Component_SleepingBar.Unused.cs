namespace Zuvivi.Creatures;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_SleepingBar
{
    public void ShowRewardBtn(Component_MonsterHome home) => showingForHome = home;

    public void RefreshShowState() => rewardedVideoButton.SetActive(showingForHome.Exists() && HasVideo);
}
