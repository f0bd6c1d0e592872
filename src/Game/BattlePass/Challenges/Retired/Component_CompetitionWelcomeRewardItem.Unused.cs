namespace Zuvivi.BattlePass;

// The game itself doesn't call these.
public sealed partial class Component_CompetitionWelcomeRewardItem
{
    public void InitForEventOver(string rewardId, int itemCount, int level)
    {
        Init(rewardId, itemCount);
        string header = "LeaderboardTierLabel" + tiers[Math.Clamp(level, 0, tiers.Length - 1)];
        (tierSprite.SpriteName, tierPointSprite.SpriteName) = (header, header + "Point");
        tierLabel.Text = level switch
        {
            <= 0 => LocalizedText.Competition_Dec_2017_Tier_Diamond,
            1 => LocalizedText.Competition_Dec_2017_Tier_Platinum,
            2 => LocalizedText.Competition_Dec_2017_Tier_Gold,
            3 => LocalizedText.Competition_Dec_2017_Tier_Silver,
            _ => LocalizedText.Competition_Dec_2017_Tier_Bronze,
        };
    }
}
