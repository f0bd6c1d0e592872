namespace Zuvivi.Ui;

/// <summary>Describes a dialog: its template and contents. A new one is made for each opening.</summary>
public partial class ModalDialogDefinition(string templateName = "", bool obscureScreen = false)
{
    /// <summary>The template of the panel to open.</summary>
    public string TemplateName { get; protected set; } = templateName;

    /// <summary>The screen behind is darkened.</summary>
    public bool ObscureScreen { get; set; } = obscureScreen;

    /// <summary>A tap beside the dialog closes it.</summary>
    public bool CloseWithExternalTap { get; set; } = true;

    public Action? hideAction { get; set; }

    public Action? ConfirmCallback { get; set; }

    public Action? CloseCallback { get; set; }

    public bool showAdButton { get; set; }

    public ADRewardType adRewardType { get; set; }

    /// <summary>Look of the main button.</summary>
    public string? btnSpriteName { get; set; }

    public static ModalDialogDefinition Create(string path, bool obscureScreen = false) => new(path, obscureScreen);
}

/// <summary>Sets fields of a definition in a chain of calls, which keeps its type.</summary>
public static partial class DialogBuilders
{
    public static T SetObscureScreen<T>(this T definition, bool value)
        where T : ModalDialogDefinition
    {
        definition.ObscureScreen = value;
        return definition;
    }

    public static T SetExternalTapClose<T>(this T definition, bool value)
        where T : ModalDialogDefinition
    {
        definition.CloseWithExternalTap = value;
        return definition;
    }

    public static T SetCallbacks<T>(this T definition, Action? confirmCallback, Action? closeCallback = null)
        where T : ModalDialogDefinition
    {
        (definition.ConfirmCallback, definition.CloseCallback) = (confirmCallback, closeCallback);
        return definition;
    }

    public static T SetAD<T>(this T definition, bool showAdButton, ADRewardType aDRewardType)
        where T : ModalDialogDefinition
    {
        (definition.showAdButton, definition.adRewardType) = (showAdButton, aDRewardType);
        return definition;
    }

    public static T SetButtonSprite<T>(this T definition, string? spriteName)
        where T : ModalDialogDefinition
    {
        definition.btnSpriteName = spriteName;
        return definition;
    }

    public static T SetTexts<T>(this T definition, string headerText, string bodyText)
        where T : ModalGeneric1ButtonDefinition
    {
        (definition.HeaderText, definition.BodyText) = (headerText, bodyText);
        return definition;
    }

    public static T SetConfirmLabel<T>(this T definition, string value)
        where T : ModalGeneric1ButtonDefinition
    {
        definition.ConfirmButtonLabel = value;
        return definition;
    }

    /// <summary>Shows an item; the plain dialog with one button then takes the template that has room for it.</summary>
    public static T SetFocalObject<T>(this T definition, MatchObjectDefinition? value, bool enableRays = false)
        where T : ModalGeneric1ButtonDefinition
    {
        definition.TakeFocalObject(value, enableRays);
        return definition;
    }

    /// <param name="showTemplateName">The item whose icon stands for this one.</param>
    public static T SetFocalObject<T>(this T definition, MatchObjectDefinition? value, string showTemplateName, bool enableRays = false)
        where T : ModalGeneric1ButtonDefinition
    {
        definition.showTemplateName = showTemplateName;
        definition.TakeFocalObject(value, enableRays);
        return definition;
    }
}
