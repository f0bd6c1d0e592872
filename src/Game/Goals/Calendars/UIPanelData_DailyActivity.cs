namespace Zuvivi.Goals;

/// <summary>Opens the rewards of the day.</summary>
[Pending]
public sealed partial class UIPanelData_DailyActivity(int tabIndex) : ModalDialogDefinition("UIPanel_DailyActivity")
{
    public int tabIndex { get; } = tabIndex;
}
