namespace Zuvivi.Items;

/// <summary>What the panel shows that asks whether an item shall become a better one.</summary>
public sealed class UpgradeConfirmationDefinition(
    MatchObjectDefinition from,
    MatchObjectDefinition to,
    MatchObjectDefinition? bonusItem,
    int bonusQuantity,
    int upgradeCost
) : ModalDialogDefinition(Panel)
{
    public const string Panel = "UIPanel_UpgradeConfirm";

    public MatchObjectDefinition FromDefinition { get; } = from;

    public MatchObjectDefinition ToDefinition { get; } = to;

    public MatchObjectDefinition? BonusItem { get; } = bonusItem;

    public int BonusQuantity { get; } = bonusQuantity;

    public int UpgradeCost { get; } = upgradeCost;
}
