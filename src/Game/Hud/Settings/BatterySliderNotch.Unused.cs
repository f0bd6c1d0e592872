namespace Zuvivi.Hud;

/// <summary>A step of the same choice in the form of a slider.</summary>
public sealed record BatterySliderNotch(float ApproximateSliderValue, int FPS_Target, string BatteryLabelFill, string FPSLabelFill)
{
    public const int k_SLIDER_NOTCH_COUNT = 7;
    public const float k_SLIDER_STEP = 1f / 6;
    public const float k_TOLERANCE = 0.0001f;

    public static IReadOnlyList<BatterySliderNotch> Notches { get; } =
    [
        .. Enumerable
            .Range(0, k_SLIDER_NOTCH_COUNT)
            .Select(step => new BatterySliderNotch(
                step * k_SLIDER_STEP,
                30 + 5 * step,
                GetLabelFillString(17 - 2 * step),
                GetLabelFillString(5 + 2 * step)
            )),
    ];

    public static string GetLabelFillString(int fillCount) => new('I', fillCount);

    public static BatterySliderNotch GetNotchForSliderValue(float sliderValue)
    {
        foreach (var notch in Notches)
            if (Math.Abs(notch.ApproximateSliderValue - sliderValue) < k_TOLERANCE)
                return notch;
        GuiManager.ErrorMessage(
            FormattableString.Invariant($"Could not find a matching BatterySliderNotch for slider value: {sliderValue}")
        );
        return Notches[^1];
    }
}
