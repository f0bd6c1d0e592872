/*
 * Alternates a widget between hidden and briefly shown, using frame time. After a three-frame
 * start, OnFrame counts delay down while the widget is hidden, then enables it and counts duration
 * down; Unblink hides it and draws the next delay.
 */
namespace Zuvivi.Ui;

/// <summary>Shows a sprite for a moment, now and then, such as closed eyes over a face.</summary>
public sealed class Component_Blinker_UI : Component
{
    private const float BlinkTime = 0.2f;

    private static readonly Vector2 k_blinkTimeShort = new(0.1f, 0.2f);
    private static readonly Vector2 k_blinkTimeMedium = new(3, 5);
    private static readonly Vector2 k_blinkTimeLong = new(10, 12);

    private Widget? eyes;
    private float delay;
    private float duration;
    private bool m_blinking;
    private int m_updatesToFirstUnblink = 3;

    /// <summary>Waits some frames, so that all is set up, then hides the sprite for the first time.</summary>
    public void TryFirstUnblink()
    {
        // Goes 3, 2, 1, 0 and unblinks once, on reaching 0; later calls do nothing.
        if (m_updatesToFirstUnblink > 0 && --m_updatesToFirstUnblink == 0)
            Unblink();
    }

    protected override void OnStarted()
    {
        eyes = Object.Get<PictureWidget>() ?? (Widget?)Object.Get<SpriteWidget>();
        if (eyes is null)
            Destroy();
        delay = Pick(k_blinkTimeLong);
    }

    protected override void OnFrame()
    {
        if (m_updatesToFirstUnblink > 0)
        {
            TryFirstUnblink();
            return;
        }
        // Stays at or below zero during a blink, so the code below is reached each frame until
        // Unblink sets a new delay.
        delay -= Session.Clock.FrameTime;
        if (delay > 0)
            return;
        if (!m_blinking)
        {
            eyes.SetEnable(true);
            m_blinking = true;
        }
        else if ((duration -= Session.Clock.FrameTime) <= 0)
        {
            Unblink();
        }
    }

    private void Unblink()
    {
        eyes.SetEnable(false);
        (m_blinking, duration) = (false, BlinkTime);
        // An even draw gives 0.3/1.5 = 20% short waits, 0.5/1.5 = 33% medium and 0.7/1.5 = 47%
        // long. A short wait makes a quick double blink.
        float pick = Session.Random.Range(0, 1.5f);
        delay = Pick(pick < 0.3f ? k_blinkTimeShort : pick < 0.8f ? k_blinkTimeMedium : k_blinkTimeLong);
    }

    private static float Pick(Vector2 range) => Session.Random.Range(range.X, range.Y);
}
