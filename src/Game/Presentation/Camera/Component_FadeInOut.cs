namespace Zuvivi.Presentation;

/// <summary>A red glow at the edges of the screen that comes and goes while something is forbidden.</summary>
public sealed class Component_FadeInOut : Component
{
    private const float Faintest = 0.15f;

    private SpriteWidget? redWindow;
    private bool active;

    [Authored]
    public float fadeSpeed { get; set; } = 1.5f;

    public void Show() => Switch(true);

    public void Hide() => Switch(false);

    protected override void OnStarted()
    {
        redWindow = Get<SpriteWidget>();
        Switch(active);
        if (redWindow is null)
            return;
        float height = Object.GetAbove<UiRoot>()?.Height ?? Screen.Height;
        redWindow.Size = new Vector2(MathF.Ceiling(height / Screen.Height * Screen.Width), MathF.Ceiling(height));
    }

    protected override void OnFrame()
    {
        if (!active || redWindow.OrNone() is not { } window)
            return;
        float left = 1 - Math.Clamp(fadeSpeed * Session.Clock.FrameTime, 0, 1);
        var faded = window.Color;
        window.Color = faded.A * left <= Faintest ? Color.White : new Color(faded.R * left, faded.G * left, faded.B * left, faded.A * left);
    }

    private void Switch(bool on)
    {
        active = on;
        if ((redWindow.OrNone() ?? Get<SpriteWidget>()) is { } window)
            window.Enabled = on;
    }
}
