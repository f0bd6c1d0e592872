/*
 * Extends the one-button definition with a second, declining answer that has its own label and
 * callback. The presets all end in the ten-argument Simple2Button, which creates the definition
 * and fills it through chained setters; the others supply defaults or add a focal item to its
 * result. Since the default template isn't the plain one-button layout, TakeFocalObject leaves it
 * as it is.
 */
namespace Zuvivi.Ui;

/// <summary>A question with two answers.</summary>
public class ModalGeneric2ButtonDefinition(string path = "UIPanel_GenericPopup2") : ModalGeneric1ButtonDefinition(path)
{
    private const string GreenButton = "button_common_green";

    public string DeclineButtonLabel { get; set; } = "";

    public Action? DeclineCallback { get; set; }

    /// <summary>
    /// Hides the base Create, so that a call on this type gives a two-button definition with the
    /// default path.
    /// </summary>
    public static new ModalGeneric2ButtonDefinition Create() => new();

    /// <summary>
    /// Returns this type rather than the base, so that the two-button setters can follow in the
    /// same chain.
    /// </summary>
    public ModalGeneric2ButtonDefinition SetDeclineLabel(string value)
    {
        DeclineButtonLabel = value;
        return this;
    }

    public ModalGeneric2ButtonDefinition SetDeclineCallback(Action? declineCallback)
    {
        DeclineCallback = declineCallback;
        return this;
    }

    public static new class Presets
    {
        /// <summary>
        /// The short form: the second button says Cancel and has no callback, closing isn't
        /// reported, and closing by a tap outside is on. The type of the fourth argument tells the
        /// overloads apart, bool here and string in the longer ones.
        /// </summary>
        public static ModalGeneric2ButtonDefinition Simple2Button(
            string headerText,
            string bodyText,
            string actionButtonText,
            bool obscureScreen,
            Action? confirmCallback = null,
            string? spriteName = GreenButton
        ) =>
            Simple2Button(
                headerText,
                bodyText,
                actionButtonText,
                LocalizedText.Button_Cancel,
                confirmCallback,
                null,
                null,
                true,
                obscureScreen,
                spriteName
            );

        /// <summary>
        /// Green is the confirm answer and red the decline one. The closed callback travels with
        /// the confirm one in SetCallbacks, while the decline callback is stored separately.
        /// </summary>
        public static ModalGeneric2ButtonDefinition Simple2Button(
            string headerText,
            string bodyText,
            string greenButtonText,
            string redButtonText,
            Action? greenButtonCallback,
            Action? redButtonCallback,
            Action? closedCallback,
            bool closeWithExternalTap,
            bool obscureScreen,
            string? spriteName = GreenButton
        ) =>
            Create()
                .SetTexts(headerText, bodyText)
                .SetConfirmLabel(greenButtonText)
                .SetDeclineLabel(redButtonText)
                .SetCallbacks(greenButtonCallback, closedCallback)
                .SetDeclineCallback(redButtonCallback)
                .SetExternalTapClose(closeWithExternalTap)
                .SetObscureScreen(obscureScreen)
                .SetButtonSprite(spriteName);

        /// <summary>
        /// Builds the dialog first and adds the item last, on the finished definition; a null item
        /// is passed on as well.
        /// </summary>
        public static ModalGeneric2ButtonDefinition Simple2Button(
            string headerText,
            string bodyText,
            string greenButtonText,
            string redButtonText,
            Action? greenButtonCallback,
            Action? redButtonCallback,
            Action? closedCallback,
            bool closeWithExternalTap,
            bool obscureScreen,
            MatchObjectDefinition? focalObject,
            bool showSpinningRaysForFocalObject,
            string? spriteName = GreenButton
        ) =>
            Simple2Button(
                    headerText,
                    bodyText,
                    greenButtonText,
                    redButtonText,
                    greenButtonCallback,
                    redButtonCallback,
                    closedCallback,
                    closeWithExternalTap,
                    obscureScreen,
                    spriteName
                )
                .SetFocalObject(focalObject, showSpinningRaysForFocalObject);

        /// <summary>
        /// Takes the name of the item whose icon stands in before the rays flag, and passes a null
        /// sprite name instead of the green default, which the other forms use unless told
        /// otherwise.
        /// </summary>
        public static ModalGeneric2ButtonDefinition Simple2Button(
            string headerText,
            string bodyText,
            string greenButtonText,
            string redButtonText,
            Action? greenButtonCallback,
            Action? redButtonCallback,
            Action? closedCallback,
            bool closeWithExternalTap,
            bool obscureScreen,
            MatchObjectDefinition? focalObject,
            string showTemplateName,
            bool showSpinningRaysForFocalObject
        ) =>
            Simple2Button(
                    headerText,
                    bodyText,
                    greenButtonText,
                    redButtonText,
                    greenButtonCallback,
                    redButtonCallback,
                    closedCallback,
                    closeWithExternalTap,
                    obscureScreen,
                    null
                )
                .SetFocalObject(focalObject, showTemplateName, showSpinningRaysForFocalObject);
    }
}
