namespace Zuvivi.Hud;

/// <summary>The button on the bar of energy that tells what it is for.</summary>
public sealed class Component_Button_Energy : Component
{
    [Authored]
    public void Clicked() => UIManager.Instance?.OpenUIPanel("UIPanel_EnergyInfo", UILayer.Popup, ShowUIType.AddFirst, false);
}
