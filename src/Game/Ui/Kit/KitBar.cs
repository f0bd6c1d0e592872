/*
 * Show sets the text at once and stores a target, which OnFrame approaches at a steady speed in
 * unscaled time. A speed of 0 means the bar is at rest.
 */
namespace Zuvivi.Ui;

/// <summary>A progress bar with a text on it.</summary>
public sealed class KitBar : Component
{
    private const float FillTime = 0.4f;

    private float target;
    private float speed;

    [Authored]
    private ProgressBar bar { get; set; } = null!;

    [Authored]
    private Label label { get; set; } = null!;

    /// <summary>Shows "8/20"; more than is needed shows as full.</summary>
    public void Show(int have, int need, bool animate = false) =>
        Show(need > 0 ? (float)have / need : 1, $"{Math.Min(have, need).ToThousandthString()}/{need.ToThousandthString()}", animate);

    public void Show(float fraction, string text, bool animate = false)
    {
        label.Text = text;
        target = Math.Clamp(fraction, 0, 1);
        if (!animate)
            bar.Value = target;
        // Any distance takes FillTime: from 0.2 to 0.6 the speed is 1 per second. Without
        // animation the distance is 0, which also ends an earlier run.
        speed = Math.Abs(target - bar.Value) / FillTime;
    }

    protected override void OnFrame()
    {
        if (speed == 0)
            return;
        float step = speed * Session.Clock.UnscaledFrameTime;
        // Lands exactly on the target, where a full step would overshoot.
        if (Math.Abs(target - bar.Value) <= step)
            (bar.Value, speed) = (target, 0);
        else
            bar.Value += Math.Sign(target - bar.Value) * step;
    }
}
