namespace Zuvivi.Hud;

/// <summary>Switches no-purchase mode after a check: the player must type four digits that are written as words.</summary>
public sealed class Modal_NoPurchaseModeToggle : PopupUIBase
{
    private const int CodeLength = 4;
    private const string NoCode = "-1";

    private string m_code = NoCode;

    [Authored]
    private Label m_headerLabel { get; set; } = null!;

    [Authored]
    private Label m_bodyLabel { get; set; } = null!;

    [Authored]
    private Label m_codeLabel { get; set; } = null!;

    [Authored]
    private InputField m_input { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        m_input.Submitted += _ =>
        {
            if (Input.WasKeyPressed(Key.Enter))
                TryEnterValidCode();
        };
    }

    public override void OnRefresh() => SetInfo();

    public void SetInfo()
    {
        bool canPurchase = Game.CanMakePurchase;
        m_headerLabel.Text = LocalizedText.Get(canPurchase ? "Script/NoPurchaseMode_Enable" : "Script/NoPurchaseMode_Disable");
        m_bodyLabel.Text = LocalizedText.Get(
            canPurchase ? "Script/Dialog_NoPurchaseMode_Directions_Enable" : "Script/Dialog_NoPurchaseMode_Directions_Disable"
        );
        GenerateNewCode();
    }

    public void GenerateNewCode()
    {
        m_input.Value = "";
        m_code = string.Concat(Enumerable.Range(0, CodeLength).Select(static _ => Globals.RandomInt(0, 9)));
        m_codeLabel.Text = string.Join(' ', m_code.Select(static digit => LocalizedText.Get("Script/Number_" + digit)));
    }

    [Authored]
    public void TryEnterValidCode()
    {
        if (m_code == NoCode)
            return;
        // Input methods for Chinese and Japanese type full-width digits and blanks.
        string typed = string.Concat(
            m_input
                .Value.Where(static letter => !char.IsWhiteSpace(letter))
                .Select(static letter => char.IsDigit(letter) ? (char)('0' + (int)char.GetNumericValue(letter)) : letter)
        );
        if (typed == m_code)
            ValidCodeEntered();
        else
            InvalidCodeEntered();
    }

    [Authored]
    public void ClosePressed() => ClickCloseBtnEvent();

    private static void SwitchMode(bool on)
    {
        using var save = QVSaveLoad.Together();
        // The setter refreshes the lock on the gem button.
        Game.NoPurchaseModeOn = on;
        PaymentCardListMgr.Instance.CheckBtnState();
        Increament_Data.Instance.SetNoPurchaseOn(on);
        QVAnalyticsHelper.SendNoPurchaseModeEvent(on);
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Get(on ? "Script/Dialog_EnableNoPurchaseMode_Title" : "Script/Dialog_DisableNoPurchaseMode_Title"),
                LocalizedText.Get(on ? "Script/Dialog_EnableNoPurchaseMode_Body" : "Script/Dialog_DisableNoPurchaseMode_Body")
            ),
            ShowUIType.ReplaceFirst
        );
        AudioManager.PlayToggleSound(!on);
    }

    private void ValidCodeEntered()
    {
        m_code = NoCode;
        SwitchMode(on: Game.CanMakePurchase);
    }

    private void InvalidCodeEntered()
    {
        GenerateNewCode();
        m_bodyLabel.Text = LocalizedText.Get("Script/NoPurchaseMode_IncorrectCode");
    }
}
