namespace Zuvivi.Hud;

/// <summary>The button on the bar of coins that tells what they are for.</summary>
public sealed class Component_Button_Coins : Component
{
    /// <summary>Will open UIPanel_CoinInfo on the layer PopupNear, first in the stack, without hiding the open panels.</summary>
    [Authored, Pending]
    public void Clicked() { }
}
