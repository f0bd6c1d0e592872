namespace Zuvivi.Ui;

/// <summary>A dialog that asks something.</summary>
[Pending]
public partial class ModalGeneric2ButtonDefinition : ModalDialogDefinition
{
    public static new class Presets
    {
        public static ModalGeneric2ButtonDefinition Simple2Button(string title, string body, string greenText, string redText, Action? greenCallback) => new();
    }
}
