namespace Zuvivi.Hud;

/// <summary>The button that tells what wins the level.</summary>
public sealed class Component_ToWinStar : Component
{
    [Authored]
    public void ClickToWinBtn() => InLevel_UIEventHandler.Instance?.ToWinGoal_InfoPanelToggle();
}
