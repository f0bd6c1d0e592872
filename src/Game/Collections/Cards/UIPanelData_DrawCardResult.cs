namespace Zuvivi.Collections;

/// <summary>Shows a card that was just drawn or taken from a friend.</summary>
public sealed class UIPanelData_DrawCardResult(string cardID, bool isNew) : ModalDialogDefinition("UIPanel_DrawCardResult")
{
    public string cardID { get; } = cardID;

    public bool isNew { get; } = isNew;
}
