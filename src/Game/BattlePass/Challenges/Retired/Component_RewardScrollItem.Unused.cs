namespace Zuvivi.BattlePass;

/// <summary>A row of a retired competition's reward list; grey while the reward is out of reach.</summary>
public sealed class Component_RewardScrollItem : Component
{
    private static readonly Color grey = new(0.5f, 0.5f, 0.5f);

    public enum Tier
    {
        Normal,
        Elite,
        Exalted,
    }

    [Authored]
    private Button button { get; set; } = null!;

    [Authored]
    private SpriteWidget mark { get; set; } = null!;

    [Authored]
    private KitIcon icon { get; set; } = null!;

    [Authored]
    private Label nameLabel { get; set; } = null!;

    [Authored]
    private Label levelLabel { get; set; } = null!;

    [Authored]
    private Label descriptionLabel { get; set; } = null!;

    [Authored]
    private Label rarityLabel { get; set; } = null!;

    [Authored]
    private SceneObject eliteStars { get; set; } = null!;

    [Authored]
    private SceneObject eliteOnlyNote { get; set; } = null!;

    [Authored]
    private SceneObject exaltedStars { get; set; } = null!;

    [Authored]
    private SceneObject exaltedOnlyNote { get; set; } = null!;

    public void SetInfo(MatchObjectDefinition definition, Tier tier, bool enabled)
    {
        button.IsEnabled = enabled;
        mark.SpriteName = enabled ? "icon_tick" : "icon_cross";
        icon.ShowReward(definition.TemplateName);
        (nameLabel.Text, descriptionLabel.Text) = (definition.Name, definition.DescriptionShort_Base);
        levelLabel.Text = definition.HasVisibleLevel ? NumberText.Of($"{LocalizedText.ObjectLevelLabel} {definition.VisibleLevel}") : "";
        definition.Rarity?.FormatRarityLabel(nameLabel);
        definition.Rarity?.FormatRarityLabel(rarityLabel, definition.Rarity.Name);
        if (!enabled)
            (nameLabel.Color, nameLabel.Effect, descriptionLabel.Color) = (grey, TextEffect.None, grey);
        eliteStars.SetActive(tier == Tier.Elite);
        eliteOnlyNote.SetActive(tier == Tier.Elite && !enabled);
        exaltedStars.SetActive(tier == Tier.Exalted);
        exaltedOnlyNote.SetActive(tier == Tier.Exalted && !enabled);
    }
}
