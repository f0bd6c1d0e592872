using static Zuvivi.Worlds.AudioStateID;

namespace Zuvivi.Worlds;

/// <summary>Plays one sound: an effect, after which it is destroyed, a loop, or the music, whose component stays. It can fade in, fade out and pause.</summary>
public sealed partial class Component_PlayingAudio : Component
{
    private const int k_NONE = -1;
    private const int k_MUSIC = -2;

    private SceneObject? m_attachedTo;
    private bool m_autoKillIfParentDies;
    private readonly Timer m_fadeTimer = new(0);
    private float m_secondsToEnd = float.PositiveInfinity;
    private float m_baselineVolume;
    private float m_fadeFromVolume;
    private float m_fadeToVolume;
    private bool m_fadeToPause;

    /// <summary>The default volume of effects.</summary>
    public static float k_MASTER_BASELINE_VOLUME
    {
        get => Session.Of<Baseline>().Volume;
        private set => Session.Of<Baseline>().Volume = value;
    }

    [Authored]
    public SoundPlayer? m_source { get; set; }

    /// <summary>It plays the music and stays when that ends.</summary>
    [Authored]
    public bool IsMusic { get; set; }

    public AudioStateID AudioState { get; private set; }

    public int ClipLoopID { get; private set; } = k_NONE;

    public bool IsLooped => ClipLoopID != k_NONE;

    /// <summary>Its volume without fades.</summary>
    public float BaselineVolume => m_baselineVolume;

    public float Volume
    {
        get => m_source.OrNone()?.Volume ?? 0;
        private set
        {
            if (m_source.OrNone() is { } source)
                source.Volume = value;
        }
    }

    /// <summary>Before the start: a pitch of its own, and a side.</summary>
    internal void Vary(float pitch, float pan)
    {
        if (m_source.OrNone() is { } source)
            (source.Pitch, source.Pan) = (pitch, pan);
    }

    /// <summary>Makes it as loud as this, unless it is louder.</summary>
    internal void GrowTo(float percentOfBaselineVolume) => Volume = Math.Max(Volume, k_MASTER_BASELINE_VOLUME * percentOfBaselineVolume);

    public void Init(Sound clip, SceneObject sourceObject, float percentOfBaselineVolume)
    {
        Attach(sourceObject);
        PlayOnce(clip, percentOfBaselineVolume);
    }

    public void Init(Sound clip, Vector3 location, float percentOfBaselineVolume)
    {
        Position = location;
        PlayOnce(clip, percentOfBaselineVolume);
    }

    public void InitLoop(Sound? clip, SceneObject? sourceObject, Vector3 location, int clipLoopID, bool autoKillIfParentDies)
    {
        if (sourceObject.Exists())
            Attach(sourceObject);
        Position = location;
        (ClipLoopID, m_autoKillIfParentDies) = (clipLoopID, autoKillIfParentDies);
        if (m_source.OrNone() is { } source)
            source.Repeat = true;
        Play(clip, 1);
    }

    public SoundPlayer? InitMusic(Sound clip, float volume, float delay, bool fadeIn, float fadeInTime)
    {
        (ClipLoopID, m_autoKillIfParentDies, IsMusic) = (k_MUSIC, false, true);
        AudioState = PlayingNormally;
        SetCurrentVolume(volume, makeThisNewBaselineVolume: true);
        if (m_source.OrNone() is not { } source)
            return null;
        source.Clip = clip;
        source.Mute = MusicManager.IsMusicOff;
        source.PlayDelayed(delay);
        if (fadeIn)
            FadeIn(fadeInTime, forceToNoVolumeFirst: true);
        return source;
    }

    public void SetCurrentVolume(float newVolume, bool makeThisNewBaselineVolume)
    {
        Volume = newVolume;
        if (makeThisNewBaselineVolume)
            SetBaseVolume(newVolume);
    }

    public void SetBaseVolume(float newVolume) => m_baselineVolume = Math.Max(newVolume, 0);

    public void FadeIn(float fadeSeconds, bool forceToNoVolumeFirst)
    {
        if (AudioState == FadingIn)
            return;
        if (forceToNoVolumeFirst)
            Volume = 0;
        else if (Volume == m_baselineVolume)
            return;
        if (AudioState == Paused)
        {
            Volume = 0;
            m_source.OrNone()?.Resume();
        }
        if (Volume > m_baselineVolume)
        {
            FadeOut(fadeSeconds, 1, pauseAfterFade: false);
            return;
        }
        AudioState = FadingIn;
        StartFade(fadeSeconds, m_baselineVolume);
    }

    /// <summary>One that already fades, pauses or is silent is done with it at once.</summary>
    public void FadeOut(float fadeSeconds, float percentOfBaselineVolumeToFadeTo, bool pauseAfterFade)
    {
        if (AudioState is NotStarted or Paused or FadingOut || Volume <= 0)
        {
            FadeComplete();
            return;
        }
        m_fadeToPause = pauseAfterFade;
        AudioState = FadingOut;
        StartFade(fadeSeconds, m_baselineVolume * percentOfBaselineVolumeToFadeTo);
    }

    public void FadeToSoft(float fadeSeconds) => FadeOut(fadeSeconds, 0.25f, pauseAfterFade: false);

    public void Pause(bool fadeOut)
    {
        if (!m_source.Exists())
            return;
        if (fadeOut)
        {
            FadeOut(1, 0, pauseAfterFade: true);
            return;
        }
        m_source.Pause();
        AudioState = Paused;
    }

    public void UnPause(bool fadeIn)
    {
        if (!m_source.Exists())
            return;
        if (fadeIn)
            FadeIn(1, forceToNoVolumeFirst: false);
        else
            AudioState = PlayingNormally;
        m_source.Resume();
    }

    public void KillAudioManually()
    {
        m_source.OrNone()?.Stop();
        End();
    }

    protected override void OnCreated()
    {
        if (!IsMusic && m_source.OrNone() is { } source)
            k_MASTER_BASELINE_VOLUME = source.Volume;
    }

    protected override void OnFrame()
    {
        float seconds = Session.Clock.FrameTime;
        if (IsLooped && !IsMusic && m_attachedTo.Exists() && m_source.OrNone() is { } source)
        {
            (float nearness, source.Pan) = AudioManager.Hear(m_attachedTo.Position);
            source.Volume = Game.IsSimulationPaused ? 0 : k_MASTER_BASELINE_VOLUME * nearness;
        }
        if (AudioState is FadingOut or FadingIn)
            Fade(seconds);
        m_secondsToEnd -= seconds;
        if (m_secondsToEnd <= 0)
            End();
        else if (m_autoKillIfParentDies && !m_attachedTo.Exists())
            KillAudioManually();
    }

    // A loop goes with the object that it belongs to.
    protected override void OnDestroyed()
    {
        if (AudioState != Finished)
            AudioManager.Instance?.AudioStopped(this);
    }

    private void Attach(SceneObject sourceObject)
    {
        m_attachedTo = sourceObject;
        Object.SetParent(sourceObject, keepWorldPlace: true);
    }

    private void PlayOnce(Sound clip, float percentOfBaselineVolume)
    {
        m_secondsToEnd = clip.Length;
        Play(clip, percentOfBaselineVolume);
    }

    private void Play(Sound? clip, float percentOfBaselineVolume)
    {
        AudioState = PlayingNormally;
        if (m_source.OrNone() is not { } source)
            return;
        source.Volume = k_MASTER_BASELINE_VOLUME * percentOfBaselineVolume;
        source.Clip = clip;
        source.Play();
    }

    private void StartFade(float seconds, float toVolume)
    {
        m_fadeTimer.Set(seconds);
        (m_fadeFromVolume, m_fadeToVolume) = (Volume, toVolume);
    }

    private void Fade(float seconds)
    {
        bool isOver = m_fadeTimer.IsUpdateDone(seconds);
        if (!isOver)
        {
            Volume = m_fadeFromVolume + (m_fadeToVolume - m_fadeFromVolume) * m_fadeTimer.PercentElapsed;
            isOver = AudioState == FadingOut ? Volume <= m_fadeToVolume : Volume >= m_fadeToVolume;
        }
        if (!isOver)
            return;
        if (AudioState == FadingOut)
        {
            FadeComplete();
            return;
        }
        Volume = m_fadeToVolume;
        AudioState = PlayingNormally;
    }

    private void FadeComplete()
    {
        Volume = m_fadeToVolume;
        if (m_fadeToPause)
            m_source.OrNone()?.Pause();
        AudioState = m_fadeToPause ? Paused : PlayingNormally;
        MusicManager.Instance?.Event_FadeOutComplete();
    }

    private void End()
    {
        AudioState = Finished;
        m_secondsToEnd = float.PositiveInfinity;
        if (IsMusic)
            return;
        AudioManager.Instance?.AudioStopped(this);
        Object.Destroy();
    }

    private sealed class Baseline
    {
        public float Volume = 0.5f;
    }
}
