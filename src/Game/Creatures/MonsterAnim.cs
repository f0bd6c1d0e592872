/*
 * Provides the name of the build animation and the time for going inside as shared constants. The
 * play and stop methods have empty bodies, so calling them moves nothing.
 */
namespace Zuvivi.Creatures;

/// <summary>How creatures move while they work.</summary>
public static partial class MonsterAnim
{
    public const float k_PlayGoInside_AnimTime = 0.5f;
    public const string k_BuildMonsterAnimName = "Build_MonsterAnim";

    [Pending] public static void PlayHarvest(DrawnObject drawnObject) { }
    [Pending] public static void StopHarvest(DrawnObject drawnObject) { }
    [Pending] public static void PlayBuild(DrawnObject drawnObject) { }
    [Pending] public static void StopBuild(DrawnObject drawnObject) { }
    [Pending] public static void PlayGoInside(Monster monster, DrawnObject home) { }
}
