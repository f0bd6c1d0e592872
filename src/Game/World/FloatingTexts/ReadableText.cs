namespace Zuvivi.Worlds;

/// <summary>Enlarges a text in the world as the camera zooms out, so that it stays readable.</summary>
public sealed class ReadableText : Component
{
    private const float LargestPlainZoom = 4.5f;

    // Letters are laid out anew for each size, so the size changes in steps.
    private const float Step = 0.125f;

    [SharesLife]
    private WorldText? text;
    private float fontSize;
    private float height;

    /// <summary>How many times their authored size texts have at the camera's zoom.</summary>
    public static float Factor => Camera.Main is { } camera ? Math.Max(MathF.Round(camera.Size / LargestPlainZoom / Step) * Step, 1) : 1;

    /// <summary>Its height over its parent grows too, so that it doesn't cover what it labels.</summary>
    [Authored]
    private bool growsUpward { get; set; }

    protected override void OnStarted()
    {
        text = Get<WorldText>()!;
        (fontSize, height) = (text.FontSize, Object.LocalPosition.Y);
    }

    protected override void OnLateFrame()
    {
        // Over the interface the world's zoom means nothing.
        float factor = Object.GetAbove<UiRoot>() is null ? Factor : 1;
        if (text is null || text.FontSize == fontSize * factor)
            return;
        text.FontSize = fontSize * factor;
        if (growsUpward)
            Object.LocalPosition = Object.LocalPosition with { Y = height * factor };
    }
}
