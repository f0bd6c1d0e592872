namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class Component_ModalEnergyInfo
{
    public void Event_Show() => UIManager.Instance?.OpenUIPanel(this);
}
