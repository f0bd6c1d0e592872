namespace Zuvivi.Ui;

/// <summary>A dialog that only tells something.</summary>
[Pending]
public partial class ModalGeneric1ButtonDefinition : ModalDialogDefinition
{
    public static new class Presets
    {
        public static ModalGeneric1ButtonDefinition Simple1Button(string header, string body, string buttonLabel = "") => new();
    }
}
