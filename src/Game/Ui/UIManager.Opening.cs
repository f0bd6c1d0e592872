namespace Zuvivi.Ui;

public sealed partial class UIManager
{
    /// <summary>Opens the panel that a definition names.</summary>
    [Pending]
    public void OpenUIPanel(ModalDialogDefinition definition, UILayer layer = UILayer.Normal, ShowUIType showType = ShowUIType.AddFirst, bool hideFirstUI = true)
    {
    }
}
