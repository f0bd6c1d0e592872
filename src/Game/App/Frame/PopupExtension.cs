namespace Zuvivi.App;

/// <summary>Short notices that several features share.</summary>
public static class PopupExtension
{
    /// <summary>Says that a feature isn't open yet.</summary>
    public static void PopupFunctionNotOpen() => UIManager.Show(
        ModalGeneric1ButtonDefinition.Presets.Simple1Button(LocalizedText.Function_Locked_Title, LocalizedText.Function_Locked_Desc, LocalizedText.Button_Hail));

    /// <summary>Says so in a message that leaves by itself.</summary>
    public static void TellFunctionNotOpen() => Toast.ShowTip(LocalizedText.Function_Locked_Desc, InfoTextColorID.Red);
}
