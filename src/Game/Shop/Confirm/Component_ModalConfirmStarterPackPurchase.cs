namespace Zuvivi.Shop;

/// <summary>Asks before the starter pack is bought.</summary>
public sealed class Component_ModalConfirmStarterPackPurchase : PackDialog, IModalDialog
{
    private Action? m_purchaseConfirmedCallback;
    private Action? m_purchaseWindowCloseCallback;

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not ModalConfirmStarterPackDefinition offer)
            return;
        (m_purchaseConfirmedCallback, m_purchaseWindowCloseCallback) = (offer.ConfirmCallback, offer.CloseCallback);
        Fill(offer.HeaderText, offer.BodyText, offer.LocalizedCost, offer.FocalObjectDefinition?.TemplateName ?? "PremiumPack_Medium");
    }

    public override void Event_OkayClicked()
    {
        Close();
        RunOnce(ref m_purchaseConfirmedCallback);
    }

    public override void OnRemove() => RunOnce(ref m_purchaseWindowCloseCallback);

    private static void RunOnce(ref Action? callback)
    {
        var action = callback;
        callback = null;
        action?.Invoke();
    }
}
