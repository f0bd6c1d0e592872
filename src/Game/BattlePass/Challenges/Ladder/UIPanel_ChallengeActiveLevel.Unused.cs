namespace Zuvivi.BattlePass;

// The game itself doesn't call these.
public sealed partial class UIPanel_ChallengeActiveLevel
{
    /// <summary>Shows the prizes of the level just finished, once. True when there were any to show.</summary>
    public bool ShowGetRewardAnim()
    {
        bool isDue = isFirstOpenPanelWhenBackHome && Ladder.challengeOnLevelSuccess;
        isFirstOpenPanelWhenBackHome = false;
        int finished = Ladder.GetCurrentActiveLevelFinishedCount();
        if (!isDue || finished < 1 || finished > level_LootBalls.Length)
            return false;
        foreach (string reward in Ladder.GetLevelRewards(Ladder.GetCurrentActiveLevelDatas()[finished - 1]))
            PackUtil.ShowRewards(reward, 1, "");
        return true;
    }
}
