namespace Zuvivi.Events;

/// <summary>Opens a panel for one event.</summary>
public sealed class UI_CommonEventDef(string eventName, string path) : ModalDialogDefinition(path)
{
    public string eventName { get; } = eventName;
}
