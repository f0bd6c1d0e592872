namespace Zuvivi.Ui;

/// <summary>Says which panel shows what.</summary>
[Pending]
public partial class ModalDialogDefinition;
