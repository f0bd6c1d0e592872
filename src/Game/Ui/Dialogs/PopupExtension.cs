namespace Zuvivi.Ui;

/// <summary>Short notices that several features share.</summary>
public static partial class PopupExtension
{
    /// <summary>Says so in a message that leaves by itself.</summary>
    public static void TellFunctionNotOpen() => Toast.ShowTip(LocalizedText.Function_Locked_Desc, InfoTextColorID.Red);
}
