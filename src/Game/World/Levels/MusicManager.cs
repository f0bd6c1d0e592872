/*
 * Plays one track at a time through a single audio player. A request stores the next track with
 * its volume and timing, and BeginNextTrack passes it on, either at once or after the running
 * track has faded out. That second way relies on Event_FadeOutComplete being called when the fade
 * ends. OnFrame decides whether the garden is heard and counts down to the next song. The player's
 * setting lives in the session and only mutes, so tracks keep changing while music is off.
 */
namespace Zuvivi.Worlds;

/// <summary>Plays the music of a location, and fades between tracks.</summary>
public sealed class MusicManager : Singleton<MusicManager>
{
    /// <summary>A song begins again until it has lasted this long. At the end of that round the next one takes its turn.</summary>
    private const float SecondsOfASong = 150;

    private const float SongFade = 5;
    private const float SongRest = 15;
    private const float GardenVolume = 0.8f;
    private const float GardenFade = 4;

    /// <summary>
    /// Null while no track is waiting: a request fills it and BeginNextTrack empties it, so a
    /// fade-out that ends with nothing waiting starts nothing.
    /// </summary>
    private Sound? m_nextTrack;
    /// <summary>
    /// Stays set after the track has begun, because RequestTrack compares with it to recognise a
    /// repeated request.
    /// </summary>
    private float m_nextTrackVolume = 0.5f;
    private float m_delayBetweenTracks;
    private bool m_fadeInNextTrack;
    private float m_fadeInNextTrackTime = 1;
    private float m_secondsToChange = float.PositiveInfinity;
    private bool m_isGardenHeard;

    /// <summary>The player's music setting. When off, the music continues muted.</summary>
    public static bool IsMusicOn
    {
        get => Session.Of<Setting>().IsOn;
        set
        {
            Session.Of<Setting>().IsOn = value;
            if (Instance?.CurrentMusicSource is { } source)
                source.Mute = !value;
            if (Instance?.m_garden.OrNone() is { } garden)
                garden.Mute = !value;
        }
    }

    public static bool IsMusicOff => !IsMusicOn;

    public static Component_PlayingAudio? AudioPlayer => Instance?.m_audioPlayer.OrNone();

    [Authored]
    public List<Sound> MUSIC_Home { get; set; } = [];

    [Authored]
    public List<Sound> MUSIC_Level { get; set; } = [];

    /// <summary>One volume for each piece.</summary>
    [Authored]
    public List<float> VOLUME_Home { get; set; } = [];

    [Authored]
    public List<float> VOLUME_Level { get; set; } = [];

    [Authored]
    public Component_PlayingAudio? m_audioPlayer { get; set; }

    /// <summary>What is heard at home while no elf is about and the music is silent.</summary>
    [Authored]
    public SoundPlayer? m_garden { get; set; }

    public SoundPlayer? CurrentMusicSource => m_audioPlayer.OrNone()?.m_source.OrNone();

    public Sound? CurrentMusicTrack { get; private set; }

    public static void MusicToggled(bool isOn) => IsMusicOn = isOn;

    public static bool Is(AudioStateID state) => AudioPlayer is { } player && player.AudioState == state;

    /// <summary>Chooses a piece for the place where the player is.</summary>
    public static void StartTrack() => Instance?.ChooseTrack();

    /// <summary>Starts or resumes the music, whatever its state.</summary>
    public static void TryStartOrContinueTrack()
    {
        if (AudioPlayer is not { } player)
            return;
        switch (player.AudioState)
        {
            case AudioStateID.Paused:
                player.UnPause(fadeIn: true);
                break;
            case AudioStateID.NotStarted:
                StartTrack();
                break;
            case AudioStateID.FadingOut:
                player.FadeIn(1, forceToNoVolumeFirst: false);
                break;
            // A baseline of 0 means that the piece was chosen silently, as at home with no elf
            // about. Choosing again makes the music audible if one has come since.
            case AudioStateID.PlayingNormally when player.BaselineVolume == 0:
                StartTrack();
                break;
            case AudioStateID.PlayingNormally when player.Volume < player.BaselineVolume:
                player.FadeIn(1, forceToNoVolumeFirst: false);
                break;
        }
    }

    public void StopTrack()
    {
        // Cleared before the fade is over, so a request made meanwhile begins its track at once
        // instead of waiting.
        CurrentMusicTrack = null;
        m_audioPlayer.OrNone()?.FadeOut(1, 0, pauseAfterFade: false);
    }

    public void RequestTrack(
        Sound? requestedMusicTrack,
        float volume,
        bool fadeOutCurrentTrack,
        float fadeOutTime,
        float pauseBetweenTracks,
        bool fadeInNextTrack,
        float fadeInTime
    )
    {
        // The same track passes if its volume differs; that is how a piece begun silently at home
        // can become audible.
        if (requestedMusicTrack is null || requestedMusicTrack == CurrentMusicTrack && volume == m_nextTrackVolume)
            return;
        (m_nextTrack, m_nextTrackVolume, m_delayBetweenTracks) = (requestedMusicTrack, volume, pauseBetweenTracks);
        (m_fadeInNextTrack, m_fadeInNextTrackTime) = (fadeInNextTrack, fadeInTime);
        if (CurrentMusicTrack is null)
        {
            BeginNextTrack(fadeInNextTrack, fadeInTime);
        }
        else if (fadeOutCurrentTrack)
        {
            // The new track now waits in m_nextTrack until Event_FadeOutComplete fetches it.
            m_audioPlayer.OrNone()?.FadeOut(fadeOutTime, 0, pauseAfterFade: false);
        }
        else
        {
            m_audioPlayer.OrNone()?.KillAudioManually();
            BeginNextTrack(fadeInNextTrack, fadeInTime);
        }
    }

    public void Event_FadeOutComplete()
    {
        if (m_nextTrack is not null)
            BeginNextTrack(m_fadeInNextTrack, m_fadeInNextTrackTime);
    }

    protected override void OnFrame()
    {
        if (CurrentMusicTrack is not { } track)
            return;
        HearGarden(AudioPlayer is { AudioState: AudioStateID.Paused } or { BaselineVolume: 0 });
        // Only frames at full volume count towards the change of song; time spent paused, fading
        // or silent doesn't use it up.
        if (
            AudioPlayer is { AudioState: AudioStateID.PlayingNormally, BaselineVolume: > 0 } player
            && player.Volume >= player.BaselineVolume
        )
            ChangeSong(track);
    }

    // One song for hours wears out.
    private void ChangeSong(Sound track)
    {
        m_secondsToChange -= Session.Clock.FrameTime;
        // Each volume list needs an entry for each of its tracks, as one index serves both. A
        // track in neither list falls to the level music, where IndexOf gives -1 and the first
        // piece comes next.
        var (tracks, volumes) = MUSIC_Home.Contains(track) ? (MUSIC_Home, VOLUME_Home) : (MUSIC_Level, VOLUME_Level);
        if (m_secondsToChange > 0 || tracks.Count < 2)
            return;
        int next = (tracks.IndexOf(track) + 1) % tracks.Count;
        RequestTrack(tracks[next], volumes[next], true, SongFade, SongRest, false, 1);
    }

    private void HearGarden(bool isHeard)
    {
        if (m_garden.OrNone() is not { } garden)
            return;
        // Acts only when the state changes, so the fade is started once and not anew each frame.
        // The player is stopped later, by the other branch, when the volume has reached 0.
        if (m_isGardenHeard != isHeard)
        {
            m_isGardenHeard = isHeard;
            garden.Mute = IsMusicOff;
            if (isHeard && !garden.IsPlaying)
                garden.Play();
            garden.FadeTo(isHeard ? GardenVolume : 0, GardenFade);
        }
        else if (!isHeard && garden is { Volume: 0, IsPlaying: true })
        {
            garden.Stop();
        }
    }

    // At home nothing is heard until an elf is about.
    private void ChooseTrack()
    {
        bool isVisit = QVCamp.Instance is not null;
        if ((isVisit || Game.InAHomeArea) && MUSIC_Home.Count > 0)
        {
            int track = Globals.RandomInt(0, MUSIC_Home.Count - 1);
            // Volume 0 still makes the piece the current track, which OnFrame needs to let the
            // garden be heard in its place.
            Request(MUSIC_Home, track, isVisit || Monster.ActiveMonsters.Count > 0 ? VOLUME_Home[track] : 0);
        }
        else if (Game.InAwayLevel && MUSIC_Level.Count > 0)
        {
            var level = Game.CurrentLevel!.Data!;
            // Without a track of its own a level takes one in turn: with 4 pieces, level 3 gets (3
            // + 1) % 4 = 0 and level 4 gets 1. A negative index counts as 0.
            int track = level.MusicTrackIndex ?? (Math.Max(level.LevelIndex, 0) + 1) % MUSIC_Level.Count;
            // A number outside the list requests nothing, and what is playing goes on.
            if (track >= 0 && track < MUSIC_Level.Count)
                Request(MUSIC_Level, track, VOLUME_Level[track]);
        }
        else
        {
            MyDebug.LogErrorSp("Trying to start a music track from an unhandled scene in MusicManager.");
        }
    }

    private void Request(List<Sound> tracks, int track, float volume) => RequestTrack(tracks[track], volume, true, 1, 3, false, 1);

    private void BeginNextTrack(bool fadeIn, float fadeInTime)
    {
        CurrentMusicTrack = null;
        if (m_nextTrack is not { } track)
        {
            MyDebug.LogErrorSp("BeginNextTrack() in MusicManager cannot play next track because m_nextTrack is null.");
            return;
        }
        m_nextTrack = null;
        CurrentMusicTrack = track;
        // Whole rounds only, so that no song is cut short: a track of 60 seconds needs 3 rounds,
        // 180 seconds, to pass 150. With a rest of 15 before it the change comes after 15 + 180 -
        // 5 = 190 seconds, and the fade of 5 ends with the last round.
        m_secondsToChange = m_delayBetweenTracks + MathF.Ceiling(SecondsOfASong / track.Length) * track.Length - SongFade;
        m_audioPlayer.OrNone()?.InitMusic(track, m_nextTrackVolume, m_delayBetweenTracks, fadeIn, fadeInTime);
    }

    private sealed class Setting
    {
        public bool IsOn = true;
    }
}
