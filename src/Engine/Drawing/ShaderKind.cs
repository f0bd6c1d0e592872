namespace Zuvivi.Engine;

/// <summary>Ways to colour a quad.</summary>
public enum ShaderKind
{
    /// <summary>
    /// The picture times the colour. "_Additive" from 0 to 1 turns it from paint to light; "clipRange" (left, bottom,
    /// right, top in the world) hides what is outside.
    /// </summary>
    Plain,

    /// <summary>
    /// The colour's channels are factors: red turns the hue, green × 2 is saturation, blue × 2 is brightness.
    /// "_Hue" (degrees), "_Saturation" and "_Value" come on top; a value of 10 is all white, -1 all black.
    /// </summary>
    Board,

    /// <summary>An ordinary tint, then "_Hue" (degrees), "_Saturation" and "_Value" as factors.</summary>
    Hsv,

    /// <summary>Without colour. "_GrayColor" tints the grey, "_Lift" makes dark greys lighter, up to white at 1.</summary>
    Gray,

    /// <summary>All in "_FlashColor", by "_FlashAmount".</summary>
    Flash,

    /// <summary>Softened, for passes from texture to texture. Its taps lie "_DownSampleValue" pixels apart.</summary>
    Blur,

    /// <summary>Calm water that moves with "u_time".</summary>
    Water,

    /// <summary>A band of light that runs over the picture: "_FlowLightOffset", "_IsOpenFlowLight".</summary>
    FlowLight,

    /// <summary>The outline filled with black.</summary>
    Black,

    /// <summary>Like plain, only inside the rectangle "_Area": left, bottom, right, top in the world.</summary>
    AreaClip,

    /// <summary>Like plain, only inside the circle "_Area": middle x and y and radius in the world.</summary>
    CircleClip,
}
