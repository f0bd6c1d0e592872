namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class UIMostTopInteractiveMask
{
    public void OpenWhenExit(float time) => Show("UI/Net/ExitSaveTips", true, time);
}
