namespace Zuvivi.Presentation;

/// <summary>Plays sound effects by the names of their places.</summary>
[Pending]
public sealed partial class AudioManager : Singleton<AudioManager>
{
    public static Sound? SFX_TileKilled => null;

    public static Sound? SFX_ReviveDeadLand => null;

    public static Sound? SFX_AllLandHealed => null;

    public static Sound? SFX_FogAreaCompleted => null;

    public static Sound? SFX_FogUnitCleared => null;

    public static Sound? SFX_LevelComplete_1 => null;

    public static Sound? SFX_LevelComplete_2 => null;

    public static Sound? SFX_LevelComplete_3 => null;

    public static Sound? SFX_LevelComplete_4 => null;

    public static Sound? SFX_LevelComplete_5 => null;

    public static Sound? SFX_OptionToggleOn => null;

    public static void Play(Sound? clip, float percentOfBaselineVolume = 1)
    {
    }

    public static void PlayAt(Sound? clip, Vector3 location, float percentOfBaselineVolume = 1)
    {
    }
}
