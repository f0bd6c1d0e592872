namespace Zuvivi.Ui;

public sealed partial class UIManager
{
    /// <summary>Closes a panel and shows the one below it.</summary>
    [Pending]
    public void CloseUIPanel(PopupUIBase panel)
    {
    }
}
