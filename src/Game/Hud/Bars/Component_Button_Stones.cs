namespace Zuvivi.Hud;

/// <summary>The button on the bar of bricks that tells what they are for.</summary>
public sealed class Component_Button_Stones : Component
{
    /// <summary>Will open UIPanel_StoneInfo on the layer PopupNear, first in the stack, without hiding the open panels.</summary>
    [Authored, Pending]
    public void Clicked() { }
}
