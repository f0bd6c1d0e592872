namespace Zuvivi.Shop;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_ModalConfirmPurchase
{
    public void Event_HiddenWithExternalTap() => Cancelled();
}
