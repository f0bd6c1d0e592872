namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_ModalEnergyInfo
{
    public void Event_Show() => UIManager.Instance?.OpenUIPanel(this);
}
