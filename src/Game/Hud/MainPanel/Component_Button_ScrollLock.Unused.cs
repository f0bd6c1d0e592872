namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_Button_ScrollLock
{
    public void ActivateScrollLock() => SetScrollLockState(true);

    public void DeactivateScrollLock() => SetScrollLockState(false);
}
