namespace Zuvivi.Hud;

/// <summary>The button on the bar of energy that tells what it is for.</summary>
public sealed class Component_Button_Energy : Component
{
    private const string Info = "UIPanel_EnergyInfo";

    [Authored]
    public void Clicked()
    {
        if (UIPanel_MainPanel.HasPanel(Info))
            UIManager.Instance?.OpenUIPanel(Info, UILayer.Popup, ShowUIType.AddFirst, false);
    }
}
