namespace Zuvivi.Engine;

/// <summary>Plays one sound at a time, at its own volume.</summary>
[Pending]
public sealed class SoundPlayer : Component
{
    [Authored] public Sound? Clip { get; set; }

    /// <summary>From 0 to 1.</summary>
    [Authored] public float Volume { get; set; } = 1;

    /// <summary>Silent, but the time goes on.</summary>
    [Authored] public bool Mute { get; set; }

    [Authored] public bool Repeat { get; set; }

    /// <summary>Seconds from the begin of the clip.</summary>
    public float Time { get; set; }

    /// <summary>True while it sounds, also muted; false while it pauses.</summary>
    public bool IsPlaying => false;

    public void Play()
    {
    }

    public void PlayDelayed(float seconds)
    {
    }

    public void Pause()
    {
    }

    public void Resume()
    {
    }

    public void Stop()
    {
    }
}
