namespace Zuvivi.BattlePass;

/// <summary>A reward row of a retired competition, with the tier that earns it.</summary>
public sealed partial class Component_CompetitionWelcomeRewardItem : Component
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
}
