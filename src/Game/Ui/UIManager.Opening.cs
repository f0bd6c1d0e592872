/*
 * Declares the entry points for opening panels by definition or by template; their defaults are
 * the normal layer, AddFirst and hiding the first panel.
 */
namespace Zuvivi.Ui;

public sealed partial class UIManager
{
    /// <summary>Opens the panel that a definition names.</summary>
    [Pending]
    public void OpenUIPanel(ModalDialogDefinition definition, UILayer layer = UILayer.Normal, ShowUIType showType = ShowUIType.AddFirst, bool hideFirstUI = true)
    {
    }

    /// <summary>Opens a panel by its template.</summary>
    [Pending]
    public void OpenUIPanel(string templatePath, UILayer layer = UILayer.Normal, ShowUIType showType = ShowUIType.AddFirst, bool hideFirstUI = true)
    {
    }

    [Pending]
    public void Show(ModalDialogDefinition definition, ShowUIType showType)
    {
    }

    /// <summary>
    /// Runs the action before it returns, so an exception from it reaches the caller.
    /// </summary>
    [Pending] public static void TryShowTipActionWithoutUI(bool canChangeScene, Action action) => action();
}
