namespace Zuvivi.Engine;

/// <summary>Plays one sound at a time, at its own volume. It falls silent when its object is switched off.</summary>
public sealed class SoundPlayer : Component
{
    private Voice? voice;
    private Motion? fade;

    [Authored]
    public Sound? Clip { get; set; }

    /// <summary>From 0 to 1.</summary>
    [Authored]
    public float Volume
    {
        get;
        set
        {
            field = value;
            Tell();
        }
    } = 1;

    /// <summary>Silent, but the time goes on.</summary>
    [Authored]
    public bool Mute
    {
        get;
        set
        {
            field = value;
            Tell();
        }
    }

    /// <summary>1 plays the clip as it is; more makes it higher and shorter. It counts from the next start on.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>From -1, left only, over 0, both sides, to 1.</summary>
    public float Pan
    {
        get;
        set
        {
            field = value;
            if (voice is not null)
                voice.Pan = value;
        }
    }

    [Authored]
    public bool Repeat
    {
        get;
        set
        {
            field = value;
            if (voice is not null)
                voice.Repeats = value;
        }
    }

    /// <summary>Plays as soon as its object is active.</summary>
    [Authored]
    public bool PlaysAtStart { get; set; }

    /// <summary>Seconds since the begin of the clip.</summary>
    public float Time => voice is { IsOver: false } ? Math.Max(0, voice.Time) : 0;

    /// <summary>True from the start, delay included, to the end, also muted; false while it pauses.</summary>
    public bool IsPlaying => voice is { IsOver: false, IsPaused: false };

    /// <summary>Plays the clip from its begin; what this player played before ends.</summary>
    public void Play() => PlayDelayed(0);

    /// <summary>Plays the clip after so many seconds of real time.</summary>
    public void PlayDelayed(float seconds)
    {
        Stop();
        if (Clip is null || !IsActive)
            return;
        voice = new Voice(Clip, Repeat, Math.Max(0, seconds), Pitch) { Pan = Pan };
        Tell();
        SoundOutput.Play(voice);
    }

    public void Pause()
    {
        if (voice is not null)
            voice.IsPaused = true;
    }

    public void Resume()
    {
        if (voice is not null)
            voice.IsPaused = false;
    }

    public void Stop()
    {
        fade?.Kill();
        voice?.Stop();
        voice = null;
    }

    /// <summary>Changes the volume evenly over the time.</summary>
    public void FadeTo(float volume, float seconds)
    {
        fade?.Kill();
        fade = Motion.Value(Volume, volume, seconds, value => Volume = value).SetEase(EaseKind.Linear).IgnoreTimeScale();
    }

    protected override void OnEnabled()
    {
        if (PlaysAtStart)
            Play();
    }

    protected override void OnDisabled() => Stop();

    private void Tell()
    {
        if (voice is not null)
            voice.Volume = Mute ? 0 : Math.Clamp(Volume, 0, 1);
    }
}
