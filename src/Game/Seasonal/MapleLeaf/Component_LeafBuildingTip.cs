namespace Zuvivi.Seasonal;

/// <summary>What stands over a building of the leaf activity.</summary>
public sealed partial class Component_LeafBuildingTip : Component
{
    [Pending] public void OnShowBuildConfirm() { }
    [Pending] public void OnShowSpeedUpPopup() { }
}
