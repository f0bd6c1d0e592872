/*
 * Plays the motions of being aimed at, being hit and shooting, as punches of the item's position
 * part through Shove. The endless and the single tremble share one tween name, and that name
 * decides whether a hit is shown and what the stop method ends.
 */
namespace Zuvivi.Worlds;

// Motions of fights and shots.
public static partial class ObjectAnim
{
    private const string ObjectTargettedByEnemy = "ObjectTargettedByEnemy";
    private const string BeingFiredProjectile = "BeingFiredProjectile";

    /// <summary>Trembles until it is stopped.</summary>
    public static void PlayObjectTargettedByEnemy(DrawnObject target) => Tremble(target, TweenLoop.Loop);

    public static void Stop_ObjectTargettedByEnemy(DrawnObject target)
    {
        Tweener.Stop(target.m_localPositionAnimTarget, ObjectTargettedByEnemy);
        Tween.EaseBackToOriginalPosition(target);
    }

    public static void PlayObjectHitByProjectile(DrawnObject target)
    {
        // A hit adds nothing while a tremble of either sort runs.
        if (!Tweener.IsRunning(target.m_localPositionAnimTarget, ObjectTargettedByEnemy))
            Tremble(target, TweenLoop.None);
    }

    /// <summary>Whoever shoots is thrown back a little.</summary>
    public static void PlayBeingFiredProjectile(DrawnObject being, DrawnObject firedAt)
    {
        if (Tweener.IsRunning(being.m_localPositionAnimTarget, BeingFiredProjectile))
            return;
        // The difference points from the target to the shooter: with the shooter at (3, 0) and the
        // target at (1, 0), the direction is (1, 0) and the recoil 0.2 to 0.4 to the right.
        var way = Direction(being.DrawnObjectPosition2D - firedAt.DrawnObjectPosition2D) * Globals.Random(0.2f, 0.4f);
        Shove(being, BeingFiredProjectile, PunchTime, way.X, way.Y);
    }

    private static void Tremble(DrawnObject target, TweenLoop loop) =>
        Shove(target, ObjectTargettedByEnemy, 0.3f, Globals.Random(0, 0.3f), Globals.Random(0, 0.2f), loop);
}
