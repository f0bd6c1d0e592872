namespace Zuvivi.Hud;

/// <summary>The button on the bar of energy that tells what it is for.</summary>
public sealed class Component_Button_Energy : Component
{
    /// <summary>Will open UIPanel_EnergyInfo on the layer Popup, first in the stack, without hiding the open panels.</summary>
    [Authored, Pending]
    public void Clicked() { }
}
