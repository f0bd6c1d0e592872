namespace Zuvivi.Shop;

/// <summary>The badge of the HUD's shop button and of a shop tab.</summary>
[Pending]
public sealed partial class Component_ShopButton : Component
{
    [Authored] public SceneObject Button_Pip { get; set; } = null!;

    [Authored] public Label Button_PipCount { get; set; } = null!;

    public void SetPipStatusInHome(int num) { }
}
