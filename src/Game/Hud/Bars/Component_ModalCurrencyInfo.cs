namespace Zuvivi.Hud;

/// <summary>Tells how much of coins or bricks the player can hold, where they come from and what they buy.</summary>
public sealed partial class Component_ModalCurrencyInfo : PopupUIBase
{
    private const int HighestTestCap = 999_999;

    [Authored]
    private CurrencyID m_currencyType { get; set; }

    [Authored]
    private Label Label_Capacity { get; set; } = null!;

    [Authored]
    private Label getWayDescLabel { get; set; } = null!;

    [Authored]
    private Label spendWayDescLabel { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtn);
    }

    public override void OnShowBegin()
    {
        Label_Capacity.Text = Currencies.GetCurrencyCaps(m_currencyType).ToThousandthString();
        if (m_currencyType is not (CurrencyID.Emblems or CurrencyID.Stone))
            return;
        string stem = m_currencyType == CurrencyID.Stone ? "Stone" : "Coin";
        getWayDescLabel.Text = NumberedLines(stem + "GetWay", 3);
        spendWayDescLabel.Text = NumberedLines(stem + "SpendWay", 2);
    }

    [Authored]
    public void ClickCloseBtn() => ClickCloseBtnEvent();

    private static string NumberedLines(string stem, int count)
    {
        string mark = LocalizedText.Get("UI/CurrencyInfo/NumberMark");
        return string.Join(
            '\n',
            Enumerable.Range(1, count).Select(number => $"{number}{mark} {LocalizedText.Get($"UI/Main/{stem}{number}")}")
        );
    }
}
