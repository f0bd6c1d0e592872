/*
 * Offers the ways to start a motion on a board item or a plain object. The overloads for items
 * pick the right one of the item's objects, fill in defaults and pass on to the overloads for
 * plain objects, and these end in the private Run, which builds the plan for Tweener. Item punches
 * take shares of the resting scale, while plain objects take absolute amounts. Starting a motion
 * doesn't wait for it; two of the methods notify the item when it ends.
 */
namespace Zuvivi.Worlds;

/// <summary>Picks tweens by what they change: each takes all kinds whose name begins so.</summary>
public enum TweenTypeID
{
    /// <summary>
    /// StopTweensOfTypeOn compares the member's name, not its number, so a renamed member would no
    /// longer match. Punch takes PunchScale and PunchPosition, while PunchScale leaves position
    /// punches running.
    /// </summary>
    Punch = 0,
    PunchScale = 1,
    Move = 2,
    MoveBy = 3,
    Scale = 4,
    ScaleBy = 5,
    Rotate = 6,
    RotateBy = 7,
}

/// <summary>
/// Moves, scales, turns, punches and shakes board items and other objects. It knows which of an item's three objects
/// takes which motion: moves go to the position target, scales and turns to the item itself.
/// </summary>
public static partial class Tween
{
    /// <summary>
    /// Used by the overloads that take no time or growth: 1.5 s, and half the resting scale for
    /// items.
    /// </summary>
    private const float PunchTime = 1.5f;
    private const float PunchGrowth = 0.5f;

    public static void PunchScale(
        DrawnObject? drawnObject,
        string animationName,
        float time,
        float xGrowth,
        float yGrowth,
        bool resetToRestingScaleFirst
    )
    {
        // Checked before the resting scale is read, so a null or destroyed item does nothing.
        if (!drawnObject.Exists())
            return;
        var resting = drawnObject.m_restingScale;
        if (resetToRestingScaleFirst)
        {
            // Without the stop and the reset, a punch that begins during another would start from
            // a swollen scale. Other kinds of scaling aren't stopped here.
            Tweener.StopKind(drawnObject.Object, nameof(TweenKind.PunchScale));
            drawnObject.Object.LocalScale = resting;
        }
        // The share becomes an absolute amount: a resting scale of 0.8 and a growth of 0.5 give a
        // punch of 0.4.
        Run(drawnObject.Object, animationName, TweenKind.PunchScale, time, resting.X * xGrowth, resting.Y * yGrowth);
    }

    public static void PunchScale(DrawnObject? drawnObject, string animationName, bool resetToRestingScaleFirst = true) =>
        PunchScale(drawnObject, animationName, PunchTime, PunchGrowth, PunchGrowth, resetToRestingScaleFirst);

    public static void PunchScale(DrawnObject? drawnObject, string animationName, float xyGrowth, bool resetToRestingScaleFirst) =>
        PunchScale(drawnObject, animationName, PunchTime, xyGrowth, xyGrowth, resetToRestingScaleFirst);

    /// <summary>
    /// Resets to the resting scale first, without leaving the caller a choice.
    /// </summary>
    public static void PunchScale(DrawnObject? drawnObject, string animationName, float time, float xyGrowth) =>
        PunchScale(drawnObject, animationName, time, xyGrowth, xyGrowth, true);

    /// <summary>Plain objects take absolute amounts.</summary>
    public static void PunchScale(SceneObject sceneObject, string animationName, float time, float xyGrowth) =>
        Run(sceneObject, animationName, TweenKind.PunchScale, time, xyGrowth, xyGrowth);

    /// <summary>
    /// The magnitude stretches time and growth alike: 2 gives a punch of 1 over 3 s.
    /// </summary>
    public static void PunchScale(SceneObject sceneObject, string animationName, float magnitude = 1) =>
        PunchScale(sceneObject, animationName, PunchTime * magnitude, PunchGrowth * magnitude);

    /// <summary>
    /// Works in world space, unlike the moves and shakes that leave Run's local default in place.
    /// </summary>
    public static void PunchPosition(SceneObject sceneObject, string animationName, float time, float x, float y, TweenLoop loopType) =>
        Run(sceneObject, animationName, TweenKind.PunchPosition, time, x, y, loopType, isLocal: false);

    public static void ShakePosition(SceneObject sceneObject, string animationName, float xAmount, float yAmount) =>
        Run(sceneObject, animationName, TweenKind.ShakePosition, 0.5f, xAmount, yAmount);

    /// <summary>
    /// Moves only the position part, in local coordinates, so the item keeps its place on the
    /// board. MoveTo_Root is the one that moves the whole item.
    /// </summary>
    public static void MoveTo(DrawnObject drawnObject, string animationName, float time, float x, float y) =>
        MoveTo(drawnObject.m_localPositionAnimTarget, animationName, true, time, x, y);

    public static void MoveTo(
        SceneObject? sceneObject,
        string animationName,
        bool isLocal,
        float time,
        float x,
        float y,
        EaseKind easeType = EaseKind.QuadOut
    ) => MoveTo(sceneObject, animationName, isLocal, time, x, y, TweenLoop.None, easeType);

    /// <summary>
    /// The ease has no default here, which keeps calls without a loop type on the shorter overload.
    /// </summary>
    public static void MoveTo(
        SceneObject? sceneObject,
        string animationName,
        bool isLocal,
        float time,
        float x,
        float y,
        TweenLoop loopType,
        EaseKind easeType
    ) => Run(sceneObject, animationName, TweenKind.MoveTo, time, x, y, loopType, easeType, isLocal);

    /// <summary>Moves the whole item, and updates its depth on arrival.</summary>
    public static void MoveTo_Root(DrawnObject drawnObject, string animationName, float time, float x, float y) =>
        Run(drawnObject.m_root, animationName, TweenKind.MoveTo, time, x, y, onDone: () =>
            drawnObject.OrNone()?.Tween_MoveTo_Root_OnCompleteCallback()
        );

    /// <summary>
    /// The displacement is relative to where the part is, whereas MoveTo takes a destination.
    /// </summary>
    public static void MoveBy(
        DrawnObject drawnObject,
        string animationName,
        float time,
        float xDisplacement,
        float yDisplacement,
        TweenLoop loopType,
        EaseKind easeType = EaseKind.QuadOut
    ) => MoveBy(drawnObject.m_localPositionAnimTarget, animationName, time, xDisplacement, yDisplacement, loopType, easeType);

    public static void MoveBy(
        SceneObject? sceneObject,
        string animationName,
        float time,
        float xDisplacement,
        float yDisplacement,
        TweenLoop loopType,
        EaseKind easeType
    ) => Run(sceneObject, animationName, TweenKind.MoveBy, time, xDisplacement, yDisplacement, loopType, easeType);

    /// <summary>
    /// One factor serves both axes: 1.15 makes the item 15 percent larger than it is, in width and
    /// height.
    /// </summary>
    public static void ScaleBy(
        DrawnObject drawnObject,
        string animationName,
        float time,
        float scaleMultiplier,
        TweenLoop loopType,
        EaseKind easeType = EaseKind.QuadOut
    ) => ScaleBy(drawnObject.Object, animationName, time, scaleMultiplier, loopType, easeType);

    public static void ScaleBy(
        SceneObject sceneObject,
        string animationName,
        float time,
        float scaleMultiplier,
        TweenLoop loopType,
        EaseKind easeType
    ) => Run(sceneObject, animationName, TweenKind.ScaleBy, time, scaleMultiplier, scaleMultiplier, loopType, easeType);

    /// <summary>
    /// The targets are absolute scales, so a caller that wants the normal size has to pass the
    /// resting scale, as EaseBackToOriginalScale does.
    /// </summary>
    public static void ScaleTo(
        DrawnObject drawnObject,
        string animationName,
        float time,
        float targetScaleX,
        float targetScaleY,
        TweenLoop loopType
    ) => ScaleTo(drawnObject.Object, animationName, time, targetScaleX, targetScaleY, loopType, EaseKind.QuadOut);

    public static void ScaleTo(
        SceneObject? sceneObject,
        string animationName,
        float time,
        float targetScaleX,
        float targetScaleY,
        TweenLoop loopType,
        EaseKind easeType = EaseKind.QuadOut
    ) => Run(sceneObject, animationName, TweenKind.ScaleTo, time, targetScaleX, targetScaleY, loopType, easeType);

    public static void ScaleTo(
        SceneObject? sceneObject,
        string animationName,
        float time,
        float targetScaleX,
        float targetScaleY,
        EaseKind easeType
    ) => ScaleTo(sceneObject, animationName, time, targetScaleX, targetScaleY, TweenLoop.None, easeType);

    /// <summary>
    /// Scales the root and leaves the item's own scale alone, so here 1 by 1 means full size
    /// whatever the resting scale is.
    /// </summary>
    public static void ScaleTo_Root(
        DrawnObject drawnObject,
        string animationName,
        float time,
        float targetScaleX,
        float targetScaleY,
        TweenLoop loopType
    ) => ScaleTo(drawnObject.m_root, animationName, time, targetScaleX, targetScaleY, loopType, EaseKind.QuadOut);

    public static void RotateBy(
        DrawnObject drawnObject,
        string animationName,
        float time,
        float rotationDegrees,
        TweenLoop loopType,
        EaseKind easeType = EaseKind.QuadOut
    ) => RotateBy(drawnObject.Object, animationName, time, rotationDegrees, loopType, easeType);

    /// <summary>
    /// The angle travels in Z, with X and Y at zero, because board objects turn in the picture's
    /// plane.
    /// </summary>
    public static void RotateBy(
        SceneObject sceneObject,
        string animationName,
        float time,
        float rotationDegrees,
        TweenLoop loopType,
        EaseKind easeType
    ) => Run(sceneObject, animationName, TweenKind.RotateBy, time, 0, 0, loopType, easeType, z: rotationDegrees);

    /// <summary>On completion, notifies the item with the animation's name.</summary>
    public static void RotateByWithCallback(
        DrawnObject drawnObject,
        string animationName,
        float time,
        float rotationDegrees,
        TweenLoop loopType,
        EaseKind easeType
    ) =>
        Run(drawnObject.Object, animationName, TweenKind.RotateBy, time, 0, 0, loopType, easeType, z: rotationDegrees, onDone: () =>
            drawnObject.OrNone()?.TweenRotateByOnCompleteCallback(animationName)
        );

    /// <summary>Turns the item to an angle in degrees.</summary>
    public static void RotateTo(
        DrawnObject drawnObject,
        string animationName,
        float time,
        float rotationDegreesTarget,
        TweenLoop loopType = TweenLoop.None,
        EaseKind easeType = EaseKind.QuadOut
    ) => Run(drawnObject.Object, animationName, TweenKind.RotateTo, time, 0, 0, loopType, easeType, z: rotationDegreesTarget);

    /// <summary>
    /// The public methods of this class that start a tween all end here. Delay and Rest can't be
    /// passed, so a motion that needs them builds its own TweenPlan, as Shove in ObjectAnim does.
    /// </summary>
    private static void Run(
        SceneObject? target,
        string name,
        TweenKind kind,
        float time,
        float x,
        float y,
        TweenLoop loop = TweenLoop.None,
        EaseKind ease = EaseKind.QuadOut,
        bool isLocal = true,
        float z = 0,
        Action? onDone = null
    )
    {
        // A null or destroyed target is ignored silently, and onDone is then never called. What To
        // means depends on the kind: a goal for MoveTo, an offset for MoveBy, a factor for ScaleBy
        // and a strength for punches and shakes.
        if (target.Exists())
            Tweener.Run(
                new TweenPlan
                {
                    Target = target,
                    Name = name,
                    Kind = kind,
                    To = new Vector3(x, y, z),
                    Time = time,
                    Loop = loop,
                    Ease = ease,
                    IsLocal = isLocal,
                    OnDone = onDone,
                }
            );
    }
}
