namespace Zuvivi.Ui;

/// <summary>What <see cref="UIPanel_GenericConfirmPurchase"/> asks.</summary>
public sealed class GenericConfirmPuchaseData : PopupUIBaseData
{
    public string header = "";
    public string body = "";

    /// <summary>Template name of the item shown; null for text alone.</summary>
    public string? iconName;

    /// <summary>Runs after the dialog has closed, whatever the answer.</summary>
    public Action? closeCallBack;

    public Action? confirmCallBack;

    /// <summary>"Coin", "Stone" or "Gem".</summary>
    [Names(ContentKind.Mixed)]
    public string? currencySpriteName;

    public int currencyCost;
    public ColorType mainBtnColor = ColorType.green;
    public bool canWatchAD;
    public AdManager.ADTag adtag;
    public Action? watchADCallBack;
    public bool closePanelAfterAD;
}
