namespace Zuvivi.Hud;

/// <summary>The button on the bar of coins that tells what they are for.</summary>
public sealed class Component_Button_Coins : Component
{
    [Authored]
    public void Clicked() => UIManager.Instance?.OpenUIPanel("UIPanel_CoinInfo", UILayer.PopupNear, ShowUIType.AddFirst, false);
}
