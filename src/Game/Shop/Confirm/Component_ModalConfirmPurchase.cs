namespace Zuvivi.Shop;

/// <summary>Asks whether the player wants to pay a price. The caller charges it and grants the goods.</summary>
public sealed partial class Component_ModalConfirmPurchase : PopupUIBase, IModalDialog
{
    private const float IconX = -37;
    private const float IconXWithSale = -46;
    private const float StruckPriceX = 10;

    private Action? m_purchaseConfirmedCallback;
    private Action? m_purchaseCancelledCallback;
    private CurrencyID m_currencyType;
    private int m_currencyCost;
    private int priceBeforeSale;
    private ModalConfirmPurchaseDefinition modalConfirmPurchaseDefinition = null!;

    [Authored]
    public Label? m_header { get; set; }

    /// <summary>The text when no item is shown.</summary>
    [Authored]
    public Label? m_body_tall { get; set; }

    /// <summary>The text under an item.</summary>
    [Authored]
    public Label? m_body_short { get; set; }

    [Authored]
    public Label? m_costLabel { get; set; }

    [Authored]
    public Component_DrawnObjectIcon? m_drawnCurrencyIcon { get; set; }

    [Authored]
    public Component_DrawnObjectIcon? m_drawnFocalObject { get; set; }

    [Authored]
    public Button? m_confirmButton { get; set; }

    [Authored]
    public SceneObject? blueBtnBg { get; set; }

    [Authored]
    public SceneObject? purpleBtnBg { get; set; }

    [Authored]
    public SceneObject? greenBtnBg { get; set; }

    [Authored]
    public Component_LootInfoButton m_lootInfoButton { get; set; } = null!;

    /// <summary>Turns behind the item.</summary>
    [Authored]
    public SceneObject rays { get; set; } = null!;

    [Authored]
    private Label amount { get; set; } = null!;

    // Only a chest on the board is charged at the discounted price; a shop row charges its full one.
    private bool IsOnSale =>
        OpenBoxManager.IsOBOpen()
        && m_currencyType == CurrencyID.Premium
        && modalConfirmPurchaseDefinition is { guidString.Length: > 0, FocalObjectDefinition: { } item }
        && item.HasCategory(CategoryID.TreasureChests);

    private int PriceNow => IsOnSale ? (int)MathF.Ceiling(OpenBoxManager.GetTakeOff() * priceBeforeSale) : priceBeforeSale;

    private string ReductionKey => OpeningPrice.ReductionKey(modalConfirmPurchaseDefinition.guidString);

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(CancelAndClose);
        FindAdOption();
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not ModalConfirmPurchaseDefinition purchase)
            return;
        (m_purchaseConfirmedCallback, m_purchaseCancelledCallback) = (purchase.ConfirmCallback, purchase.CloseCallback);
        modalConfirmPurchaseDefinition = purchase;
        m_header.SetText(purchase.HeaderText);
        m_currencyType = purchase.CurrencyType;
        blueBtnBg.TrySetActive(false);
        purpleBtnBg.TrySetActive(m_currencyType == CurrencyID.Premium);
        greenBtnBg.TrySetActive(m_currencyType != CurrencyID.Premium);
        int price = purchase.Cost - Math.Min(Preferences.GetInt(ReductionKey), purchase.Cost);
        ShowPrice(price);
        if (m_currencyCost == 0)
            m_costLabel.SetText(LocalizedText.Get("UI/Btn/Free"));
        ShowAdOption(purchase, price);
        ShowItem(purchase);
        m_confirmButton.SetEnable(m_currencyType == CurrencyID.Premium || Currencies.CanAfford(m_currencyType, m_currencyCost));
        if (m_drawnCurrencyIcon.OrNone() is { } icon && Currencies.CurrencyIconTemplates.TryGetValue(m_currencyType, out string? template))
            DrawnObject.CreateIcon_ForUI(template, icon, anchorToBottomOfBounds: false);
    }

    [Authored]
    public void ConfirmButtonPressed()
    {
        if (
            TryShowChangedPrice()
            || !Currencies.CanAffordOrTip(m_currencyType, m_currencyCost)
            || m_purchaseConfirmedCallback is not { } confirmed
        )
            return;
        // Once, however often the button is pressed while the panel goes.
        m_purchaseConfirmedCallback = null;
        // Spending activities save the player at each payment: what was paid for on the board must not come later.
        using (QVSaveLoad.Together())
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

    protected override void OnFrame() => TryShowChangedPrice();

    // A sale can begin or end while the dialog is open, and a chest is charged the price of the moment.
    private bool TryShowChangedPrice()
    {
        if (m_currencyCost == PriceNow)
            return false;
        ShowPrice(priceBeforeSale);
        return true;
    }

    private void CancelAndClose()
    {
        Cancelled();
        UIManager.Instance?.CloseUIPanel(this);
    }

    /// <param name="price">Before the discount of a sale.</param>
    private void ShowPrice(int price)
    {
        bool isSale = IsOnSale;
        priceBeforeSale = price;
        m_currencyCost = PriceNow;
        m_drawnCurrencyIcon!.Object.LocalPosition = new Vector3(isSale ? IconXWithSale : IconX, 0, 0);
        m_costLabel!.Text = m_currencyCost.ToThousandthString();
        var button = m_confirmButton!.Get<Widget>()!;
        OpenBoxManager.CreateOBLogo(button.Object, isSale, new Vector3(-0.45f * button.Width, 0.3f * button.Height, 0));
        OpenBoxManager.CreateOriginPriceIcon(
            m_costLabel.Object,
            isSale,
            price.ToThousandthString(),
            m_costLabel.Text,
            new Vector3(StruckPriceX, 0, 0)
        );
    }

    private void ShowItem(ModalConfirmPurchaseDefinition purchase)
    {
        var item = purchase.FocalObjectDefinition;
        m_drawnFocalObject.TrySetActive(item is not null);
        m_body_short.TrySetActive(item is not null);
        m_body_tall.TrySetActive(item is null);
        (item is null ? m_body_tall : m_body_short).SetText(purchase.BodyText);
        amount.Text = purchase.Amount;
        rays.SetActive(item is not null && purchase.ShowRaysForFocalObject);
        bool showsChances =
            TolmiraAppConfig.LOOT_BOX_INFO_ENABLED
            && item is { TapBehavior: not null }
            && !item.HasCategory(CategoryID.HideLootInfoButtonInBuyConf);
        m_lootInfoButton.Object.SetActive(showsChances);
        if (item is null || !m_drawnFocalObject.Exists())
            return;
        if (showsChances)
            m_lootInfoButton.SetObject(item);
        DrawnObject.CreateIcon_ForUI(item.TemplateName, m_drawnFocalObject, anchorToBottomOfBounds: false);
        if (item.IsAMonsterDef)
            m_drawnFocalObject.SetEnableComponent<Component_SceneObjBaseAnimTween>(false);
    }
}
