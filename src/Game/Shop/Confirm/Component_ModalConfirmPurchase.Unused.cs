namespace Zuvivi.Shop;

// The game itself doesn't call these.
public sealed partial class Component_ModalConfirmPurchase
{
    public void Event_HiddenWithExternalTap() => Cancelled();
}
