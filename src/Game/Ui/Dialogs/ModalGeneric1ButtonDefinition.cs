/*
 * Describes a one-button dialog as data: texts, button label, an optional item with rays, and the
 * template path handed to the base class. The methods in Presets create a definition and pass it
 * through chained setters, each handing it on to the next. The template starts as plain or
 * scrollable, and giving a plain one an item moves it to the layout with room for an object.
 */
namespace Zuvivi.Ui;

/// <summary>A dialog that tells something, with one button.</summary>
public class ModalGeneric1ButtonDefinition(string path) : ModalDialogDefinition(path)
{
    private const string Plain = "UIPanel_GenericPopup1";
    private const string WithObject = "UIPanel_GenericPopup1WithObject";
    private const string Scrollable = "UIPanel_GenericScrollableText";

    public string HeaderText { get; set; } = "";

    public string BodyText { get; set; } = "";

    public string ConfirmButtonLabel { get; set; } = "";

    /// <summary>An item shown in the dialog.</summary>
    public MatchObjectDefinition? FocalObjectDefinition { get; private set; }

    /// <summary>The item whose icon stands for the focal one, if it isn't its own.</summary>
    public string showTemplateName { get; set; } = "";

    public bool ShowRaysForFocalObject { get; set; }

    public static ModalGeneric1ButtonDefinition Create() => new(Plain);

    /// <summary>
    /// Changes the layout only when it is still the plain one, so a scrollable or derived dialog
    /// keeps its own template. The swap doesn't look at the value: a null item also moves a plain
    /// dialog to the object layout, and a later null doesn't move it back.
    /// </summary>
    internal void TakeFocalObject(MatchObjectDefinition? value, bool enableRays)
    {
        (FocalObjectDefinition, ShowRaysForFocalObject) = (value, enableRays);
        if (TemplateName == Plain)
            TemplateName = WithObject;
    }

    public static new class Presets
    {
        public static ModalGeneric1ButtonDefinition Simple1Button(string headerText, string bodyText) =>
            Simple1Button(headerText, bodyText, LocalizedText.Button_Okay);

        /// <summary>
        /// The two callbacks swap places on the way: this signature takes closed before confirm,
        /// SetCallbacks takes confirm before closed. Both are of type Action, so a mix-up compiles.
        /// </summary>
        public static ModalGeneric1ButtonDefinition Simple1Button(
            string headerText,
            string bodyText,
            string closeButtonText,
            bool obscureScreen = false,
            Action? modalClosedCallback = null,
            Action? confirmCallback = null
        ) =>
            Create()
                .SetTexts(headerText, bodyText)
                .SetConfirmLabel(closeButtonText)
                .SetObscureScreen(obscureScreen)
                .SetCallbacks(confirmCallback, modalClosedCallback);

        public static ModalGeneric1ButtonDefinition Simple1Button(
            string headerText,
            string bodyText,
            string closeButtonText,
            bool obscureScreen,
            MatchObjectDefinition? focalObject,
            bool showSpinningRaysForFocalObject,
            Action? modalClosedCallback,
            Action? confirmCallback = null
        ) =>
            Simple1Button(headerText, bodyText, closeButtonText, obscureScreen, modalClosedCallback, confirmCallback)
                .SetFocalObject(focalObject, showSpinningRaysForFocalObject);

        /// <summary>For long texts.</summary>
        public static ModalGeneric1ButtonDefinition Scrollable1Button(string headerText, string bodyText) =>
            new ModalGeneric1ButtonDefinition(Scrollable).SetTexts(headerText, bodyText).SetConfirmLabel(LocalizedText.Button_Okay);
    }
}
