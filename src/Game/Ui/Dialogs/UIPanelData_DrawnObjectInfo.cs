namespace Zuvivi.Ui;

/// <summary>Tells about an item.</summary>
/// <param name="templateName">The item shown; empty for none.</param>
/// <param name="closeWithShowLastUI">What it covered shows again when it closes.</param>
public sealed class UIPanelData_DrawnObjectInfo(
    string title,
    string templateName,
    string desc,
    UIBtnType btnType,
    string btnLabel,
    bool closeWithShowLastUI
) : ModalDialogDefinition(Panel)
{
    public const string Panel = "UIPanel_DrawnObjectInfo";

    public string title { get; } = title;

    public string templateName { get; } = templateName;

    public string desc { get; } = desc;

    public UIBtnType btnType { get; } = btnType;

    public string btnLabel { get; } = btnLabel;

    public bool closeWithShowLastUI { get; } = closeWithShowLastUI;
}
