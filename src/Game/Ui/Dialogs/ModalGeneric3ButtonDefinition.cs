/*
 * Describes a dialog with a list of rewards and two buttons that can be switched on separately, on
 * top of the texts, label and rays flag of the one-button definition. The longer preset starts
 * from the shorter one and then adds the grey button, confirm label and callbacks. Both button
 * flags start as false, so a button is off until its setter is called with true.
 */
namespace Zuvivi.Ui;

/// <summary>A dialog that shows up to three rewards.</summary>
public class ModalGeneric3ButtonDefinition(string path = "UIPanel_GenericPopup1WithThreeObject") : ModalGeneric1ButtonDefinition(path)
{
    public List<GiftItem>? FocalObjectDefinitions { get; private set; }

    public bool showGreenBtn { get; private set; }

    public bool showGreyBtn { get; private set; }

    public static new ModalGeneric3ButtonDefinition Create() => new();

    /// <summary>
    /// Shares ShowRaysForFocalObject with the single-item case, so the last of the two calls
    /// decides the rays. The list itself is kept, not a copy, and its length isn't checked here:
    /// later changes by the caller are seen by whoever reads the definition.
    /// </summary>
    public ModalGeneric3ButtonDefinition SetThreeDrawnObjectIcon(List<GiftItem>? focalObject, bool enableRays)
    {
        (FocalObjectDefinitions, ShowRaysForFocalObject) = (focalObject, enableRays);
        return this;
    }

    public ModalGeneric3ButtonDefinition SetShowGreenBtn(bool show)
    {
        showGreenBtn = show;
        return this;
    }

    public ModalGeneric3ButtonDefinition SetShowGreyBtn(bool show)
    {
        showGreyBtn = show;
        return this;
    }

    public static new class Presets
    {
        public static ModalGeneric3ButtonDefinition Simple2Button(
            string headerText,
            string bodyText,
            bool showGreenBtn,
            bool showGreyBtn,
            string greenButtonText,
            Action? greenButtonCallback,
            Action? closedCallback,
            List<GiftItem>? focalObject,
            bool showSpinningRaysForFocalObject
        ) =>
            Simple2Button(headerText, bodyText, showGreenBtn, focalObject, showSpinningRaysForFocalObject)
                .SetShowGreyBtn(showGreyBtn)
                .SetConfirmLabel(greenButtonText)
                .SetCallbacks(greenButtonCallback, closedCallback);

        /// <summary>
        /// Leaves the grey button off and sets no confirm label or callbacks; a caller who needs
        /// them chains the setters on the result.
        /// </summary>
        public static ModalGeneric3ButtonDefinition Simple2Button(
            string headerText,
            string bodyText,
            bool showGreenBtn,
            List<GiftItem>? focalObject,
            bool showSpinningRaysForFocalObject
        ) =>
            Create()
                .SetTexts(headerText, bodyText)
                .SetShowGreenBtn(showGreenBtn)
                .SetThreeDrawnObjectIcon(focalObject, showSpinningRaysForFocalObject);
    }
}
