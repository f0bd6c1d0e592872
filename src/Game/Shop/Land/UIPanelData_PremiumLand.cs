namespace Zuvivi.Shop;

/// <summary>Offers one premium land.</summary>
public sealed class UIPanelData_PremiumLand(string premiumLandId, bool isGoalComplete) : ModalDialogDefinition("UIPanel_PremiumLandInfo")
{
    public string premiumLandId { get; } = premiumLandId;

    /// <summary>The camp has the power that the land asks for.</summary>
    public bool isGoalComplete { get; } = isGoalComplete;
}
