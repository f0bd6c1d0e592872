namespace Zuvivi.BattlePass;

/// <summary>A reward row of a retired competition, with the tier that earns it.</summary>
public sealed class Component_CompetitionWelcomeRewardItem : Component
{
    // No template holds this row any more, so the tiers' pictures are not drawn.
    private static readonly string[] tiers = ["Diamond", "Platinum", "Gold", "Silver", "Bronze"];

    [Authored]
    private KitIcon icon { get; set; } = null!;

    [Authored]
    private Label nameLabel { get; set; } = null!;

    [Authored]
    private Label countLabel { get; set; } = null!;

    [Authored]
    private Label tierLabel { get; set; } = null!;

    [Authored]
    private SpriteWidget tierSprite { get; set; } = null!;

    [Authored]
    private SpriteWidget tierPointSprite { get; set; } = null!;

    public void Init(string rewardId, int itemCount)
    {
        icon.ShowReward(rewardId);
        (nameLabel.Text, countLabel.Text) = (MatchObjectDefinition.GetDefinition(rewardId)?.Name ?? "", NumberText.Of($"X{itemCount}"));
    }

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
