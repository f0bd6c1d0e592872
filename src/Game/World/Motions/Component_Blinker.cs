/*
 * Alternates between two timers: m_blinkDelay runs while the sprite is hidden and m_blinkDuration
 * while it shows, with m_blinking choosing which one advances. The sprite stays as it was for the
 * first frames, until TryFirstUnblink has counted down and Unblink starts the cycle.
 */
namespace Zuvivi.Worlds;

/// <summary>Shows its sprite for a moment, now and then: closed eyes over open ones.</summary>
public sealed class Component_Blinker : Component
{
    private static readonly (float Min, float Max) k_blinkTimeShort = (0.1f, 0.2f);
    private static readonly (float Min, float Max) k_blinkTimeMedium = (3, 5);
    private static readonly (float Min, float Max) k_blinkTimeLong = (10, 12);

    private readonly Timer m_blinkDelay = new();
    private readonly Timer m_blinkDuration = new(0.2f);
    private Component? eyes;
    private bool m_blinking;
    private int m_updatesToFirstUnblink = 3;

    /// <summary>Hides the sprite once all is set up, which takes some frames.</summary>
    public void TryFirstUnblink()
    {
        // Starting from 3, the third call hides the sprite. The counter then stays at 0, so
        // further calls do nothing and can't cut a later blink short.
        if (m_updatesToFirstUnblink > 0 && --m_updatesToFirstUnblink == 0)
            Unblink();
    }

    protected override void OnStarted()
    {
        // The first kind found is the one switched, in this order, so an object with several has
        // only one of them blink.
        eyes = Get<SpriteRenderer>() ?? (Component?)Get<SpriteWidget>() ?? Get<PictureWidget>();
        if (eyes is null)
            Destroy();
        m_blinkDelay.Set(Pick(k_blinkTimeLong));
    }

    protected override void OnFrame()
    {
        float seconds = Session.Clock.FrameTime;
        if (m_updatesToFirstUnblink > 0)
            TryFirstUnblink();
        else if (m_blinking && m_blinkDuration.IsUpdateDone(seconds))
            Unblink();
        else if (!m_blinking && m_blinkDelay.IsUpdateDone(seconds))
            Show(m_blinking = true);
    }

    private void Unblink()
    {
        Show(m_blinking = false);
        m_blinkDuration.Reset();
        // If the pick is spread evenly from 0 to 1.5, a fifth of the waits are short, which looks
        // like a double blink, a third are medium, and the rest, nearly half, are long.
        float pick = Globals.Random(1.5f);
        m_blinkDelay.Set(
            Pick(
                pick < 0.3f ? k_blinkTimeShort
                : pick < 0.8f ? k_blinkTimeMedium
                : k_blinkTimeLong
            )
        );
    }

    private void Show(bool shown)
    {
        if (eyes.OrNone() is { } closed)
            closed.Enabled = shown;
    }

    private static float Pick((float Min, float Max) range) => Globals.Random(range.Min, range.Max);
}
