namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class Component_Button_ScrollLock
{
    public void ActivateScrollLock() => SetScrollLockState(true);

    public void DeactivateScrollLock() => SetScrollLockState(false);
}
