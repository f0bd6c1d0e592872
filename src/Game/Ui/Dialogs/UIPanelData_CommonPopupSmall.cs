namespace Zuvivi.Ui;

/// <summary>A small popup with a title, a text and a button.</summary>
public sealed class UIPanelData_CommonPopupSmall(
    string title,
    string body,
    UIBtnType uiBtnType,
    string btnTxt,
    Action? OKCallback = null,
    Action? cancelCallback = null,
    bool manualClosePanel = false,
    bool isCurrency = false,
    CurrencyID currencyID = CurrencyID.NONE
) : ModalDialogDefinition("UIPanel_CommonPopupSmall")
{
    public string titleStr { get; set; } = title;

    public string bodyStr { get; set; } = body;

    public UIBtnType uiBtnType { get; set; } = uiBtnType;

    public string btnTxt { get; set; } = btnTxt;

    /// <summary>The button shows a price.</summary>
    public bool isCurrency { get; set; } = isCurrency;

    public CurrencyID currencyID { get; set; } = currencyID;

    public Action? OKCallback { get; set; } = OKCallback;

    public Action? cancelCallback { get; set; } = cancelCallback;

    /// <summary>The player can't close it.</summary>
    public bool isDeleteCancel { get; set; }

    /// <summary>It has no main button.</summary>
    public bool isDeleteOK { get; set; }

    /// <summary>Its buttons leave it open.</summary>
    public bool manualClosePanel { get; set; } = manualClosePanel;
}
