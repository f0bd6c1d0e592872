namespace Zuvivi.Goals;

/// <summary>Opens the daily panel, on a given tab or on the one that it chooses.</summary>
public sealed class UIPanelData_DailyActivity(bool assignTab, int tabIndex) : ModalDialogDefinition("UIPanel_DailyActivity")
{
    public UIPanelData_DailyActivity(int tabIndex)
        : this(true, tabIndex) { }

    public bool assignTab { get; } = assignTab;

    public int tabIndex { get; } = tabIndex;
}
