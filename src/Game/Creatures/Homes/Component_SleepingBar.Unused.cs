namespace Zuvivi.Creatures;

// The game itself doesn't call these.
public sealed partial class Component_SleepingBar
{
    public void ShowRewardBtn(Component_MonsterHome home) => showingForHome = home;

    public void RefreshShowState() => rewardedVideoButton.SetActive(showingForHome.Exists() && HasVideo);
}
