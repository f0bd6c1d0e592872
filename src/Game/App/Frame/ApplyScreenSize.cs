using System.Collections;

namespace Zuvivi.App;

/// <summary>Keeps a widget as large as the whole screen, also after the window changed.</summary>
public sealed class ApplyScreenSize : Component
{
    private const int uiRootManualHeight = 1080;

    [Authored]
    public Vector2 Scale { get; set; } = Vector2.One;

    protected override void OnEnabled() => StartRoutine(Follow());

    protected override void OnDisabled() => StopAllRoutines();

    private IEnumerator Follow()
    {
        while (true)
        {
            float scale = Object.GetAbove<UiRoot>()?.PixelSize ?? (float)uiRootManualHeight / Screen.Height;
            float halfWidth = MathF.Ceiling(Screen.Width * scale * 0.5f);
            float halfHeight = MathF.Ceiling(Screen.Height * scale * 0.5f);
            Get<Widget>()?.SetRect(-halfWidth * Scale.X, -halfHeight * Scale.Y, 2 * halfWidth * Scale.X, 2 * halfHeight * Scale.Y);
            yield return Wait.Seconds(1);
        }
    }
}
