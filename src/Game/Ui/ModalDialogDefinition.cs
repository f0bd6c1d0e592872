namespace Zuvivi.Ui;

/// <summary>Says which panel shows what.</summary>
[Pending]
public partial class ModalDialogDefinition(string templateName = "")
{
    /// <summary>The template of the panel to open.</summary>
    public string TemplateName { get; protected set; } = templateName;
}
