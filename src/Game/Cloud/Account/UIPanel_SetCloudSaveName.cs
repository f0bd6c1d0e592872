using System.Globalization;

namespace Zuvivi.Cloud;

/// <summary>Lets the player name a saved game; the time is proposed.</summary>
public sealed class UIPanel_SetCloudSaveName : PopupUIBase, IModalDialog
{
    private Action<string>? saveCallback;

    [Authored]
    private InputField input { get; set; } = null!;

    public override void InitPanel()
    {
        InitByDefaultFormat();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        saveCallback = (definition as ModalDialog_SetCloudSaveName)?.saveCallback;
        ResetText();
    }

    public void ResetText() => input.Value = input.Placeholder = Session.Clock.LocalNow.ToString(CultureInfo.InvariantCulture);

    [Authored]
    public void SaveName()
    {
        if (input.Value.Length == 0)
            return;
        saveCallback?.Invoke(input.Value);
        ClickCloseBtnEvent();
    }
}
