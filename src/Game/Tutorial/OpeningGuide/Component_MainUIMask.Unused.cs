namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
public sealed partial class Component_MainUIMask
{
    public void SetForceUIWithFinger(SceneObject control)
    {
        Begin(control, withShade: false);
        StartRoutine(Press(control));
    }

    public void Event_TouchLevelStarCondition()
    {
        IsTouchMask = true;
        if (!Game.InAwayLevel || InLevel_UIEventHandler.Instance is not { } screen)
            return;
        Hide();
        screen.ShowToWinInfoPanel();
    }
}
