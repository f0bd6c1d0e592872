namespace Zuvivi.Ui;

/// <summary>Tells about a buff: its percentage before and after a reward.</summary>
public sealed class ModalDefinition_BuffInfo(string title, string desc, string templateName, float oldCount, float newCount)
    : ModalDialogDefinition(Panel)
{
    public const string Panel = "UIPanel_BuffInfo";

    public float oldCount { get; } = oldCount;

    public float newCount { get; } = newCount;

    public string title { get; } = title;

    public string desc { get; } = desc;

    /// <summary>The template name of the item shown.</summary>
    public string spriteName { get; } = templateName;

    /// <summary>The panel that it hid shows again when it closes.</summary>
    public bool closeWithShowLastUI { get; init; }
}
