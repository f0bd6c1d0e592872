namespace Zuvivi.Hud;

/// <summary>The button on the bar of bricks that tells what they are for.</summary>
public sealed class Component_Button_Stones : Component
{
    [Authored]
    public void Clicked() => UIManager.Instance?.OpenUIPanel("UIPanel_StoneInfo", UILayer.PopupNear, ShowUIType.AddFirst, false);
}
