/*
 * Provides sound slots for creatures and land, and methods for looping sounds. The slots give
 * null, so callers must accept a missing sound. CurrencyHitUI_SFX is never null but is empty, so
 * it needs TryGetValue, since the indexer would throw.
 */
namespace Zuvivi.Presentation;

// Places of the sound table that creatures and the things of the land play.
public sealed partial class AudioManager
{
    public static Sound? SFX_MonsterEnterHome => null;
    public static Sound? SFX_MonsterExitHome => null;
    public static Sound? SFX_UnSummonZuvivi => null;
    public static Sound? SFX_TargetEnemy => null;
    public static Sound? SFX_MonsterUserDirectedActionDrop => null;
    public static Sound? SFX_BuildingFinished => null;
    public static Sound? SFX_SpeedUpBuild => null;
    public static Sound? SFX_TempleUpgrade => null;
    public static Sound? SFX_StarImpact => null;
    public static Sound? SFX_QuestProgressed => null;
    public static Sound? SFX_QuestComplete => null;
    public static Sound? SFX_ShortCelebration_1 => null;
    public static Sound? SFX_HomeStarCountIncreased => null;

    /// <summary>What plays when a currency reaches its bar.</summary>
    [Pending] public static IReadOnlyDictionary<CurrencyID, Sound> CurrencyHitUI_SFX { get; } = new Dictionary<CurrencyID, Sound>();

    public static Sound? SFX_Moon_GachaHit => null;
    public static Sound? SFX_ActivateNeighborHealer => null;
    public static Sound? SFX_ActivateNeighborHealerWoosh => null;
    public static List<Sound>? SFX_Bundle_LifeParticleHit => null;

    /// <summary>
    /// Returns -1 as the loop ID, which can go straight to StopLoop. The typed slots pick between
    /// the two overloads; a bare null would fit both and not compile.
    /// </summary>
    [Pending] public static int LoopAt(Sound? clip, SceneObject source) => -1;
    [Pending] public static int LoopAt(List<Sound>? bundle, SceneObject source) => -1;
    [Pending] public static void StopLoop(int loopedClipID) { }
}
