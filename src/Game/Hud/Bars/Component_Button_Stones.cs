namespace Zuvivi.Hud;

/// <summary>The button on the bar of bricks that tells what they are for.</summary>
public sealed class Component_Button_Stones : Component
{
    private const string Info = "UIPanel_StoneInfo";

    [Authored]
    public void Clicked()
    {
        if (UIPanel_MainPanel.HasPanel(Info))
            UIManager.Instance?.OpenUIPanel(Info, UILayer.PopupNear, ShowUIType.AddFirst, false);
    }
}
