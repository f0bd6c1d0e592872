namespace Zuvivi.Ui;

/// <summary>A dialog that asks something.</summary>
[Pending]
public partial class ModalGeneric2ButtonDefinition : ModalDialogDefinition
{
    public static new class Presets
    {
        public static ModalGeneric2ButtonDefinition Simple2Button(string title, string body, string greenText, string redText, Action? greenCallback) => new();

        /// <summary>The same about an item, with another one shown beside it.</summary>
        public static ModalGeneric2ButtonDefinition Simple2Button(string title, string body, string greenText, string redText, Action? greenCallback,
            MatchObjectDefinition? focalObject, string? shownItem, string greenButtonStyle) => Simple2Button(title, body, greenText, redText, greenCallback);
    }
}
