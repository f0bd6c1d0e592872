/*
 * Ends motions and brings items back to their resting position, scale and rotation. An item can be
 * put back at once, by stopping its tweens and restoring it, or gently, with 0.2 s tweens towards
 * the remembered values. Base animations are controlled apart from tweens, and an item without one
 * is passed over. The extension at the end lets a routine wait for a Motion.
 */
using System.Collections;

namespace Zuvivi.Worlds;

// Stopping motions, and bringing items back to rest.
public static partial class Tween
{
    private const float HomeTime = 0.2f;

    public static bool ObjectHasScaleAnimPlaying(DrawnObject drawnObject) => ObjectHasScaleAnimPlaying(drawnObject.Object);

    public static bool ObjectHasScaleAnimPlaying(SceneObject obj) => Tweener.IsScaling(obj);

    /// <summary>
    /// Restores nothing, unlike StopTweensOn.
    /// </summary>
    public static void StopImmediate(DrawnObject? drawnObject) => Tweener.Stop(drawnObject.OrNone()?.Object);

    /// <summary>Stops all that moves the item and puts it back to rest.</summary>
    public static void StopTweensOn(DrawnObject drawnObject)
    {
        // Tweens stop before the restore, or they could move the item away from rest again.
        Tweener.Stop(drawnObject.Object);
        Tweener.Stop(drawnObject.m_localPositionAnimTarget);
        drawnObject.RestoreLocalPositionScaleRotation();
    }

    /// <summary>Stops some kinds of motion and puts the item back to rest.</summary>
    public static void StopTweensOfTypeOn(DrawnObject drawnObject, TweenTypeID type)
    {
        // The name of the enum member is matched against the names of the tween kinds, so Move
        // stops both MoveTo and MoveBy.
        Tweener.StopKind(drawnObject.Object, type.ToString());
        Tweener.StopKind(drawnObject.m_localPositionAnimTarget, type.ToString());
        drawnObject.RestoreLocalPositionScaleRotation();
    }

    public static void StopBaseAnims(DrawnObject drawnObject) => drawnObject.m_baseAnimComponent.OrNone()?.StopAnim();

    public static void DisableBaseAnims(DrawnObject drawnObject) => drawnObject.m_baseAnimComponent.OrNone()?.DisableAnim();

    public static void EnableBaseAnims(DrawnObject drawnObject) => drawnObject.m_baseAnimComponent.OrNone()?.EnableAnim();

    public static void EaseBackToOriginalPosition(DrawnObject drawnObject) =>
        MoveTo(drawnObject, "EasePositionHome", HomeTime, drawnObject.m_originalPosition.X, drawnObject.m_originalPosition.Y);

    public static void EaseBackToOriginalScale(DrawnObject drawnObject) =>
        ScaleTo(drawnObject, "EaseScaleHome", HomeTime, drawnObject.m_restingScale.X, drawnObject.m_restingScale.Y, TweenLoop.None);

    /// <summary>
    /// The stored rotation is converted to degrees, and only its Z angle is used, since items turn
    /// in the plane.
    /// </summary>
    public static void EaseBackToOriginalRotation(DrawnObject drawnObject) =>
        RotateTo(drawnObject, "EaseRotationHome", HomeTime, Angles.ToDegrees(drawnObject.m_originalRotation).Z);

    public static void EaseBackToOriginalEverything(DrawnObject drawnObject)
    {
        EaseBackToOriginalPosition(drawnObject);
        EaseBackToOriginalScale(drawnObject);
        EaseBackToOriginalRotation(drawnObject);
    }
}

public static class TweenWaitExtensions
{
    /// <summary>Lets a routine wait for a motion's end. It replaces the motion's completion callback.</summary>
    public static IEnumerator Wait(this Motion tween)
    {
        // The flag is checked once a frame, so the routine goes on in the frame after completion
        // at the latest. A motion that loops forever keeps it waiting.
        bool isDone = false;
        tween.OnComplete(() => isDone = true);
        while (!isDone)
            yield return null;
    }
}
