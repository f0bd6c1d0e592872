namespace Zuvivi.Hud;

/// <summary>Says whether purchases are switched off, and leads to the code that changes it.</summary>
public sealed class Modal_NoPurchaseModeEntry : PopupUIBase
{
    [Authored]
    private Label currentSettingLabel { get; set; } = null!;

    [Authored]
    private Label toggleButtonLabel { get; set; } = null!;

    public override void OnRefresh()
    {
        bool isOn = Game.NoPurchaseModeOn;
        currentSettingLabel.Text = LocalizedText
            .Get("Script/NoPurchaseMode_CurrentSetting")
            .Replace("{0}", $"- {LocalizedText.Get(isOn ? "Script/On" : "Script/Off")} -", StringComparison.Ordinal);
        toggleButtonLabel.Text = LocalizedText.Get(isOn ? "Script/Button_Disable" : "Script/Button_Enable");
    }

    [Authored]
    public void TogglePressed() => UIManager.Instance?.OpenUIPanel("UIPanel_DisablePurchaseToggle", UILayer.Popup, ShowUIType.ReplaceFirst);

    [Authored]
    public void ClosePressed() => ClickCloseBtnEvent();
}
