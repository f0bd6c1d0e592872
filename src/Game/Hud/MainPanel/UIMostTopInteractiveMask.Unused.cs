namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class UIMostTopInteractiveMask
{
    public void OpenWhenExit(float time) => Show("UI/Net/ExitSaveTips", true, time);
}
