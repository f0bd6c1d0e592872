/*
 * Gives the rest of the game named sound slots and the calls that take them. Slots and lookups
 * return null, and the play methods accept null and return at once, so a caller can pass a slot on
 * without testing it. Single sounds and bundles have different types, which selects the overload.
 */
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

    public static Sound? SFX_SelectObject1 => null;

    public static Sound? SFX_InvalidPlacement => null;

    public static Sound? SFX_ObjectGrowsOrMiscAppears => null;

    public static Sound? SFX_OpenLootOrb => null;

    public static Sound? SFX_PopHighLevelLootOrb => null;

    public static Sound? SFX_SellKaching => null;

    public static Sound? SFX_ItemTrashed => null;

    public static Sound? SFX_DupeAppears => null;

    public static Sound? SFX_DupeGlassCracks_1 => null;

    public static Sound? SFX_DupeGlassCracks_2 => null;

    public static Sound? SFX_DupeGlassShatters => null;

    public static Sound? SFX_MakeWinMatch => null;

    public static Sound? SFX_Unlock => null;

    public static Sound? SFX_VictoryChest_TapCollect => null;

    public static Sound? SFX_Points_MeterTickUp_Bonus => null;

    /// <summary>
    /// A bundle is a list, so it goes to a PlayAt overload that also takes a BundlePlayTypeID. Play
    /// accepts a single sound only.
    /// </summary>
    public static List<Sound>? SFX_Bundle_PageFlipSound => null;

    public static List<Sound>? SFX_Bundle_Match3_Object => null;

    public static List<Sound>? SFX_Bundle_HarvestSwoop => null;

    public static List<Sound>? SFX_Bundle_BuildSwoop => null;

    public static List<Sound>? SFX_Bundle_DropFromCarryHitGround => null;

    /// <summary>
    /// Gives null for every name, so the result has to be treated as optional, as with the slots.
    /// </summary>
    public static Sound? GetClipByVariableName(string name) => null;

    public static List<Sound>? GetBundleByVariableName(string name) => null;

    /// <summary>
    /// Takes no place, unlike PlayAt. Despite its name, percentOfBaselineVolume defaults to 1, not
    /// 100.
    /// </summary>
    public static void Play(Sound? clip, float percentOfBaselineVolume = 1)
    {
    }

    public static void PlayAt(Sound? clip, Vector3 location, float percentOfBaselineVolume = 1)
    {
    }

    /// <summary>
    /// Takes a scene object in place of a location and has no volume parameter, which the bundle
    /// form does have.
    /// </summary>
    public static void PlayAt(Sound? clip, SceneObject source)
    {
    }

    public static void PlayAt(List<Sound>? bundle, BundlePlayTypeID playType, Vector3 location, float percentOfBaselineVolume = 1)
    {
    }

    public static void PlayAt(List<Sound>? bundle, BundlePlayTypeID playType, SceneObject source, float percentOfBaselineVolume = 1)
    {
    }

    /// <summary>
    /// The level has its own method and comes before the volume. An int converts to float silently,
    /// so a level of 3 passed as the fourth argument of PlayAt would compile as a volume of 3.
    /// </summary>
    public static void PlayAt_ItemLevelBased(List<Sound>? bundle, BundlePlayTypeID playType, Vector3 location, int itemLevel, float percentOfBaselineVolume = 1)
    {
    }

    /// <summary>The sound of an option that is now on or off.</summary>
    public static void PlayToggleSound(bool settingIsNowOn)
    {
    }

    [Pending] public static Sound? SFX_ShowNeedChalices => null;
    [Pending] public static Sound? SFX_RefillEnergy => null;
}
