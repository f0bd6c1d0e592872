namespace Zuvivi.Hud;

/// <summary>The button on the bar of coins that tells what they are for.</summary>
public sealed class Component_Button_Coins : Component
{
    private const string Info = "UIPanel_CoinInfo";

    [Authored]
    public void Clicked()
    {
        if (UIPanel_MainPanel.HasPanel(Info))
            UIManager.Instance?.OpenUIPanel(Info, UILayer.PopupNear, ShowUIType.AddFirst, false);
    }
}
