using System.Globalization;

namespace Zuvivi.Shop;

/// <summary>Asks whether the player wants to pay a price. What is bought, and the payment, are the asker's affair.</summary>
public sealed class Component_ModalConfirmPurchase : PopupUIBase, IModalDialog
{
    private const float IconX = -37;
    private const float IconXWithSale = -46;

    private Action? m_purchaseConfirmedCallback;
    private Action? m_purchaseCancelledCallback;
    private CurrencyID m_currencyType;
    private int m_currencyCost;

    [Authored] public Label? m_header { get; set; }

    /// <summary>The text when no item is shown.</summary>
    [Authored] public Label? m_body_tall { get; set; }

    /// <summary>The text under an item.</summary>
    [Authored] public Label? m_body_short { get; set; }

    [Authored] public Label? m_costLabel { get; set; }

    [Authored] public Component_DrawnObjectIcon? m_drawnCurrencyIcon { get; set; }

    [Authored] public Component_DrawnObjectIcon? m_drawnFocalObject { get; set; }

    [Authored] public Button? m_confirmButton { get; set; }

    [Authored] public SceneObject? blueBtnBg { get; set; }

    [Authored] public SceneObject? purpleBtnBg { get; set; }

    [Authored] public SceneObject? greenBtnBg { get; set; }

    /// <summary>Another way to get it: with a video.</summary>
    public SceneObject? adContainer { get; private set; }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(CancelAndClose);
        adContainer = Object.Find("Container/ADContainer");
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not ModalConfirmPurchaseDefinition purchase)
            return;
        (m_purchaseConfirmedCallback, m_purchaseCancelledCallback) = (purchase.ConfirmCallback, purchase.CloseCallback);
        m_header.SetText(purchase.HeaderText);
        m_currencyType = purchase.CurrencyType;
        blueBtnBg.TrySetActive(false);
        purpleBtnBg.TrySetActive(m_currencyType == CurrencyID.Premium);
        greenBtnBg.TrySetActive(m_currencyType != CurrencyID.Premium);
        ShowPrice(purchase);
        ShowItem(purchase);
        // No videos can be watched here.
        adContainer.TrySetActive(false);
        m_confirmButton.SetEnable(m_currencyType == CurrencyID.Premium || Currencies.CanAfford(m_currencyType, m_currencyCost));
        if (m_drawnCurrencyIcon.OrNone() is { } icon && Currencies.CurrencyIconTemplates.TryGetValue(m_currencyType, out string? template))
            DrawnObject.CreateIcon_ForUI(template, icon, anchorToBottomOfBounds: false);
    }

    [Authored]
    public void ConfirmButtonPressed()
    {
        if (!Currencies.CanAffordOrTip(m_currencyType, m_currencyCost) || m_purchaseConfirmedCallback is not { } confirmed)
            return;
        // Once, however often the button is pressed while the panel goes.
        m_purchaseConfirmedCallback = null;
        confirmed();
        UIManager.Instance?.CloseUIPanel(this);
    }

    [Authored]
    public void CloseBoxPressed()
    {
        Component_MonsterHome.currentWaveSleeperHome = null;
        CancelAndClose();
    }

    public void Cancelled() => m_purchaseCancelledCallback?.Invoke();

    public void Event_HiddenWithExternalTap() => Cancelled();

    private void CancelAndClose()
    {
        Cancelled();
        UIManager.Instance?.CloseUIPanel(this);
    }

    private void ShowPrice(ModalConfirmPurchaseDefinition purchase)
    {
        int reduction = purchase.guidString is { } guid ? Preferences.GetInt("ReduceOpenChestCost_" + guid) : 0;
        m_currencyCost = purchase.Cost - Math.Min(reduction, purchase.Cost);
        bool isSale = OpenBoxManager.IsOBOpen() && m_currencyType == CurrencyID.Premium
            && purchase.FocalObjectDefinition?.HasCategory(CategoryID.TreasureChests) == true;
        if (isSale)
            m_currencyCost = (int)MathF.Ceiling(OpenBoxManager.GetTakeOff() * m_currencyCost);
        if (m_drawnCurrencyIcon.Exists())
            m_drawnCurrencyIcon.Object.LocalPosition = new Vector3(isSale ? IconXWithSale : IconX, 0, 0);
        m_costLabel.SetText(m_currencyCost == 0 ? LocalizedText.Get("UI/Btn/Free") : m_currencyCost.ToString("n0", CultureInfo.InvariantCulture));
    }

    private void ShowItem(ModalConfirmPurchaseDefinition purchase)
    {
        var item = purchase.FocalObjectDefinition;
        m_drawnFocalObject.TrySetActive(item is not null);
        m_body_short.TrySetActive(item is not null);
        m_body_tall.TrySetActive(item is null);
        (item is null ? m_body_tall : m_body_short).SetText(purchase.BodyText);
        if (item is null || !m_drawnFocalObject.Exists())
            return;
        DrawnObject.CreateIcon_ForUI(item.TemplateName, m_drawnFocalObject, anchorToBottomOfBounds: false);
        if (item.IsAMonsterDef)
            m_drawnFocalObject.SetEnableComponent<Component_SceneObjBaseAnimTween>(false);
    }
}
