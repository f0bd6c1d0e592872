/*
 * Steps that move, turn, scale or fade an object over duration_. Each passes a getter and a setter
 * to Change, which makes a motion from 0 to 1 and blends between two values, and then gives that
 * motion to Link for easing, delay and its place in the timeline. Vector3 serves as the common
 * value type, even for a single number. The getters and setters keep hold of the object for as
 * long as the motion lives.
 */
namespace Zuvivi.Vosk;

public enum AxisType
{
    X = 0,
    Y = 1,
    Z = 2,
}

/// <summary>A step that changes a value of its object over a time.</summary>
public abstract class ActionMotion : ActionBase
{
    public float duration_ = 1;

    /// <summary>The value is an offset instead of a target.</summary>
    public bool relative_ = true;

    /// <summary>Runs from the given value to the present one.</summary>
    public bool from_;

    protected Motion Change(Vector3 value, Func<Vector3> get, Action<Vector3> set)
    {
        // Null means that the motion hasn't begun. The ends are worked out on the first update,
        // not while building, so a step starts from where earlier steps left the object. With a
        // present value of 10 and a given 5, relative_ runs 10 to 15, and from_ turns that into 15
        // to 10. Without relative_ it is 10 to 5, or 5 to 10 with from_.
        Vector3? start = null;
        Vector3 end = default;
        return Motion.Value(0, 1, duration_, part =>
        {
            if (start is null)
            {
                var (now, given) = (get(), relative_ ? get() + value : value);
                (start, end) = from_ ? (given, now) : (now, given);
            }
            set(start.Value + (end - start.Value) * part);
        });
    }
}

public sealed class Action_Transform_Move : ActionMotion
{
    public bool useWorldCoordinate;
    public Vector3 position_;
    public float separateAxisValue_;
    public bool separateCoordinateAxis_;
    public AxisType axisType_;

    public override string ActionTypeName => "Transform/移动行为(世界或本地坐标系)";

    public override Motion? GetAndLinkTween(SceneObject? obj, Timeline? parentSequence = null)
    {
        if (!obj.Exists())
            return null;
        // A mask with 1 for each axis that the step drives. Values of axisType_ other than X and Y
        // give Z.
        var axis = !separateCoordinateAxis_
            ? Vector3.One
            : axisType_ switch
            {
                AxisType.X => Vector3.UnitX,
                AxisType.Y => Vector3.UnitY,
                _ => Vector3.UnitZ,
            };
        var value = separateCoordinateAxis_ ? axis * separateAxisValue_ : position_;
        return Link(
            Change(
                value,
                () => PlaceOf(obj) * axis,
                at =>
                {
                    // Undriven axes are read again on each update, so another motion can change
                    // them meanwhile. At (1, 2, 5), a relative X move of 3 ends with (0, 2, 5) +
                    // (4, 0, 0) = (4, 2, 5).
                    at = PlaceOf(obj) * (Vector3.One - axis) + at * axis;
                    if (useWorldCoordinate)
                        obj.Position = at;
                    else
                        obj.LocalPosition = at;
                }
            ),
            parentSequence
        );
    }

    private Vector3 PlaceOf(SceneObject obj) => useWorldCoordinate ? obj.Position : obj.LocalPosition;
}

public sealed class Action_Transform_Rotate : ActionMotion
{
    public bool useWorldCoordinate;
    public Vector3 rotation_;

    /// <summary>
    /// With relative_ also on by default, an unchanged step starts turned by rotation_ and comes
    /// back to the present angles.
    /// </summary>
    public Action_Transform_Rotate() => from_ = true;

    public override string ActionTypeName => "Transform/旋转行为(世界或本地坐标系)";

    public override Motion? GetAndLinkTween(SceneObject? obj, Timeline? parentSequence = null) =>
        !obj.Exists()
            ? null
            : Link(
                Change(
                    rotation_,
                    () => useWorldCoordinate ? obj.WorldAngles : obj.LocalAngles,
                    angles =>
                    {
                        // The angles were blended number by number, so the motion doesn't look for
                        // the shortest turn.
                        if (useWorldCoordinate)
                            obj.WorldAngles = angles;
                        else
                            obj.LocalAngles = angles;
                    }
                ),
                parentSequence
            );
}

public sealed class ActionScale : ActionMotion
{
    /// <summary>
    /// Added to the present scale while relative_ is on, not multiplied: the default takes a scale
    /// of 1 to 2.
    /// </summary>
    public Vector3 scale_ = Vector3.One;

    public override string ActionTypeName => "Transform/缩放行为";

    public override Motion? GetAndLinkTween(SceneObject? obj, Timeline? parentSequence = null) =>
        obj.Exists() ? Link(Change(scale_, () => obj.LocalScale, scale => obj.LocalScale = scale), parentSequence) : null;
}

/// <summary>Fades a widget with all below it.</summary>
public sealed class Action_CanvasGroup_Fade : ActionMotion
{
    public float opacity_ = 1;

    public override string ActionTypeName => "CanvasGroup/透明度";

    public override bool IsApplyToCreate(SceneObject obj) => obj.Get<Widget>() is not null;

    public override Motion? GetAndLinkTween(SceneObject? obj, Timeline? parentSequence = null)
    {
        // The opacity travels in X alone. An animation curve is ignored here, and easeType_
        // decides the easing even if actionEaseType_ asks for a curve.
        if (obj.OrNone()?.Get<Widget>() is { } widget)
            Link(
                Change(new Vector3(opacity_, 0, 0), () => new Vector3(widget.Alpha, 0, 0), alpha => widget.Alpha = alpha.X),
                parentSequence,
                mayUseCurve: false
            );
        // The motion is reachable through the parent timeline, not through the result.
        return null;
    }
}
