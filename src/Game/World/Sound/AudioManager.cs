namespace Zuvivi.Worlds;

/// <summary>
/// Plays sound effects: once or in a loop, at a position, an object or a widget. Tables name them by their slots in the sound table.
/// Without an instance in the scene nothing plays.
/// </summary>
public sealed partial class AudioManager : Singleton<AudioManager>
{
    private const string PlayerTemplate = "AudioPlayer3D";
    private const float WidestPan = 0.3f;

    /// <summary>No two plays have quite the same pitch. It is less than a sixth of a semitone, so that chords stay in tune.</summary>
    private const float Spread = 0.009f;

    private int m_currentLoopClipGuid = 1;
    private readonly Dictionary<int, Component_PlayingAudio> m_loopedSounds = [];

    /// <summary>The player's sound setting. Sounds that are playing continue.</summary>
    public static bool IsSoundOn
    {
        get => My.IsOn;
        set => My.IsOn = value;
    }

    public static bool IsSoundOff => !IsSoundOn;

    /// <summary>What is heard when some of a currency reaches its bar.</summary>
    public static Dictionary<CurrencyID, Sound?> CurrencyHitUI_SFX =>
        My.CurrencyHits ??= new()
        {
            [CurrencyID.Emblems] = SFX_EmblemHitsUI,
            [CurrencyID.Stone] = SFX_EmblemHitsUI,
            [CurrencyID.Premium] = SFX_EmblemHitsUI,
            [CurrencyID.Energy] = SFX_EmblemHitsUI,
        };

    private static State My => Session.Of<State>();

    /// <summary>The sound of a single-sound slot; null for any other name.</summary>
    public static Sound? GetClipByVariableName([Names(ContentKind.Sound)] string name)
    {
        if (My.Clips.TryGetValue(name, out var known))
            return known;
        bool isPlace =
            name.Length > 0 && !name.Contains("Bundle", StringComparison.Ordinal) && !name.StartsWith("Music_", StringComparison.Ordinal);
        return My.Clips[name] = isPlace && Resources.Has<Sound>(name) ? Resources.Load<Sound>(name) : null;
    }

    /// <summary>The sounds of a bundle slot.</summary>
    public static List<Sound>? GetBundleByVariableName([Names(ContentKind.Sound)] string name)
    {
        if (My.Bundles.TryGetValue(name, out var known))
            return known;
        List<Sound>? bundle = null;
        if (name.Contains("Bundle", StringComparison.Ordinal))
            for (int i = 1; Resources.Has<Sound>($"{name}_{i}"); i++)
                (bundle ??= []).Add(Resources.Load<Sound>($"{name}_{i}")!);
        return My.Bundles[name] = bundle;
    }

    public static void Play(Sound? clip, float percentOfBaselineVolume = 1) =>
        PlayAt(clip, CameraManager.Camera.OrNone()?.Position ?? default, percentOfBaselineVolume);

    public static void Play(List<Sound>? bundle, BundlePlayTypeID bundlePlayType) => Play(AudioBundle.GetClip(bundle, bundlePlayType));

    public static void PlayAt(Sound? clip, Vector3 location, float percentOfBaselineVolume = 1) =>
        PlayAt(clip, null, location, percentOfBaselineVolume);

    public static void PlayAt(Sound? clip, SceneObject sourceObject) => PlayAt(clip, sourceObject, default, 1);

    public static void PlayAt(List<Sound>? bundle, BundlePlayTypeID bundlePlayType, Vector3 location, float percentOfBaselineVolume = 1) =>
        Begin(AudioBundle.GetClip(bundle, bundlePlayType), bundle, null, location, percentOfBaselineVolume);

    public static void PlayAt(
        List<Sound>? bundle,
        BundlePlayTypeID bundlePlayType,
        SceneObject sourceObject,
        float percentOfBaselineVolume = 1
    ) => Begin(AudioBundle.GetClip(bundle, bundlePlayType), bundle, sourceObject, default, percentOfBaselineVolume);

    public static void PlayAt_ItemLevelBased(
        List<Sound>? bundle,
        BundlePlayTypeID bundlePlayType,
        SceneObject sourceObject,
        int itemLevel,
        float percentOfBaselineVolume = 1
    ) => PlayAt(AudioBundle.GetClip(bundle, bundlePlayType, itemLevel), sourceObject, default, percentOfBaselineVolume);

    public static void PlayAt_ItemLevelBased(
        List<Sound>? bundle,
        BundlePlayTypeID bundlePlayType,
        Vector3 location,
        int itemLevel,
        float percentOfBaselineVolume = 1
    ) => PlayAt(AudioBundle.GetClip(bundle, bundlePlayType, itemLevel), location, percentOfBaselineVolume);

    public static void PlayAtGui(Sound? clip, SceneObject guiObject) => PlayAt(clip, GuiManager.GetWorldPositionOfGUI(guiObject));

    public static void PlayAt(Sound? clip, SceneObject? sourceObject, Vector3 location, float percentOfBaselineVolume) =>
        Begin(clip, clip, sourceObject, location, percentOfBaselineVolume);

    /// <returns>The handle that stops the loop; -1 when sounds are off.</returns>
    public static int LoopAt(Sound? clip, SceneObject sourceObject)
    {
        if (IsSoundOff || Instance is not { } manager || MakePlayer() is not { } player)
            return -1;
        int loop = ++manager.m_currentLoopClipGuid;
        player.InitLoop(clip, sourceObject, default, loop, autoKillIfParentDies: true);
        return manager.Keep(loop, player);
    }

    public static int LoopAt(List<Sound>? bundle, SceneObject sourceObject) =>
        LoopAt(AudioBundle.GetClip(bundle, BundlePlayTypeID.Random), sourceObject);

    public static void StopLoop(int loopedClipID)
    {
        if (Instance is { } manager && manager.m_loopedSounds.TryGetValue(loopedClipID, out var player))
            player.KillAudioManually();
    }

    public static void PlayDialogClosedSound()
    {
        if (SFX_Bundle_PageFlipSound is [_, var closed, ..])
            Play(closed);
    }

    /// <summary>The sound of an option that is now on or off.</summary>
    public static void PlayToggleSound(bool settingIsNowOn) => Play(settingIsNowOn ? SFX_OptionToggleOn : SFX_OptionToggleOff);

    /// <summary>Called when a sound has finished.</summary>
    internal void AudioStopped(Component_PlayingAudio player)
    {
        if (player.IsLooped)
            m_loopedSounds.Remove(player.ClipLoopID);
    }

    protected override void OnCreated() => UiSounds.Player = static name => Play(GetClipByVariableName(name));

    private int Keep(int loop, Component_PlayingAudio player)
    {
        m_loopedSounds[loop] = player;
        return loop;
    }

    /// <summary>What all others end in: at the object, or else at the position.</summary>
    /// <param name="kind">What counts as the same sound: the clip, or the bundle that it is a version from.</param>
    private static void Begin(Sound? clip, object? kind, SceneObject? sourceObject, Vector3 location, float percentOfBaselineVolume)
    {
        if (clip is null || IsSoundOff)
            return;
        var (nearness, pan) = Hear(sourceObject.Exists() ? sourceObject.Position : location);
        percentOfBaselineVolume *= nearness;
        if (percentOfBaselineVolume <= 0 || HasJustBegun(kind!, clip, percentOfBaselineVolume) || MakePlayer() is not { } player)
            return;
        My.Latest[kind!] = (Session.Clock.UnscaledTime, player);
        player.Vary(My.Variation.Range(1 - Spread, 1 + Spread), pan);
        if (sourceObject.Exists())
            player.Init(clip, sourceObject, percentOfBaselineVolume);
        else
            player.Init(clip, location with { Z = 0 }, percentOfBaselineVolume);
    }

    // The same sound again at once adds loudness and nothing to hear: many merges, coins or elves would end in noise.
    // It goes on as loud as the louder of the two.
    private static bool HasJustBegun(object kind, Sound clip, float percentOfBaselineVolume)
    {
        if (!My.Latest.TryGetValue(kind, out var latest) || Session.Clock.UnscaledTime - latest.Start >= clip.Length / 6)
            return false;
        latest.Player.OrNone()?.GrowTo(percentOfBaselineVolume);
        return true;
    }

    /// <summary>How a place of the world sounds: whole in the picture, gone half a picture beyond its edge, and a little to its side.</summary>
    internal static (float Nearness, float Pan) Hear(Vector3 place)
    {
        var half = CameraManager.ScreenSizeInWorldCoords / 2;
        if (half.X <= 0 || half.Y <= 0)
            return (1, 0);
        var way = (new Vector2(place.X, place.Y) - CameraManager.ScreenCenterWorldCoords) / half;
        return (Math.Clamp(2 - Math.Max(Math.Abs(way.X), Math.Abs(way.Y)), 0, 1), Math.Clamp(way.X, -1, 1) * WidestPan);
    }

    private static Component_PlayingAudio? MakePlayer() =>
        Exists ? Globals.CreateFromTemplate(PlayerTemplate)?.Get<Component_PlayingAudio>() : null;

    private sealed class State
    {
        public readonly Dictionary<object, (double Start, Component_PlayingAudio Player)> Latest = [];

        // Of its own, so that what is heard changes nothing that happens.
        public readonly RandomSource Variation = new(1);
        public readonly Dictionary<string, Sound?> Clips = new(StringComparer.Ordinal);
        public readonly Dictionary<string, List<Sound>?> Bundles = new(StringComparer.Ordinal);
        public Dictionary<CurrencyID, Sound?>? CurrencyHits;
        public bool IsOn = true;
    }
}
