namespace Zuvivi.Ui;

// The game itself doesn't call these.
public static partial class PopupExtension
{
    /// <summary>Says that a feature isn't open yet.</summary>
    public static void PopupFunctionNotOpen() =>
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Function_Locked_Title,
                LocalizedText.Function_Locked_Desc,
                LocalizedText.Button_Hail
            )
        );
}
