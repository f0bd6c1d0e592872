namespace Zuvivi.Engine;

/// <summary>Ways to colour a quad.</summary>
public enum ShaderKind
{
    /// <summary>The picture times the colour. "_Additive" from 0 to 1 turns it from paint to light.</summary>
    Plain,

    /// <summary>
    /// The colour's channels are factors: red turns the hue, green × 2 is saturation, blue × 2 is brightness.
    /// "_Hue" (degrees), "_Saturation" and "_Value" come on top; a value of 10 is all white, -1 all black.
    /// </summary>
    Board,

    /// <summary>An ordinary tint, then "_Hue" (degrees), "_Saturation" and "_Value" as factors.</summary>
    Hsv,

    /// <summary>Without colour. "_GrayColor" tints the grey.</summary>
    Gray,

    /// <summary>All in "_FlashColor", by "_FlashAmount".</summary>
    Flash,

    /// <summary>Softened by "_BlurSize" pixels.</summary>
    Blur,

    /// <summary>Calm water that moves with "u_time".</summary>
    Water,

    /// <summary>A band of light that runs over the picture: "_FlowLightOffset", "_IsOpenFlowLight".</summary>
    FlowLight,

    /// <summary>The outline filled with black.</summary>
    Black,
}
