/*
 * Carries out one TweenPlan on its target. Step counts time up from the negative delay; on the
 * first step past it, Begin reads the starting values, and from then on Write sets the blended
 * value each step. At the end the tween either leaves the Tweener or starts another loop from the
 * same start and end. Tweens of one target are linked so that a new punch can find the resting
 * place of one already under way.
 */
namespace Zuvivi.Engine;

/// <summary>A running tween. The tweens of one object form a linked list, for cheap lookups.</summary>
internal sealed class RunningTween(TweenPlan plan)
{
    // How far the wave's first swing reaches; a punch goes as far as it was told.
    private const float FirstSwing = 0.6275f;

    private float elapsed = -plan.Delay;
    private bool hasBegun;
    private bool isBackwards;
    private Vector3 start;
    /// <summary>
    /// The destination, except for punches and shakes, where it is the displacement from start.
    /// </summary>
    private Vector3 end;
    private Color fromColor;
    /// <summary>
    /// Stays null if the target has nothing to colour; the tween then still runs its time and its
    /// callbacks.
    /// </summary>
    private IColored? colored;

    public TweenPlan Plan => plan;

    public RunningTween? NextOfTarget { get; set; }

    /// <summary>It writes no more, whatever step the frame is at.</summary>
    public bool IsOver { get; set; }

    public void Step(float seconds)
    {
        elapsed += seconds;
        if (elapsed < 0)
            return;
        if (!hasBegun)
            Begin();

        // A plan with no time ends on its first step, which also keeps the division below from
        // meeting zero.
        bool isEnd = elapsed >= plan.Time;
        Write(isEnd ? 1 : elapsed / plan.Time);
        // The update callback inside Write may have ended this tween; then it must neither loop
        // nor report completion.
        if (!isEnd || IsOver)
            return;

        if (plan.Loop == TweenLoop.None)
        {
            Tweener.Remove(this);
        }
        else
        {
            // Overshoot carries into the next loop, but a frame never skips whole loops.
            elapsed = plan.Time > 0 ? Math.Min(elapsed - plan.Time, plan.Time) : 0;
            // The ends stay as they are; only the time that Write eases is mirrored.
            if (plan.Loop == TweenLoop.PingPong)
                isBackwards = !isBackwards;
        }
        // Runs after each loop, not just the last, and after the removal or rewind, so the
        // callback finds the tween's state settled.
        plan.OnDone?.Invoke();
    }

    private void Begin()
    {
        hasBegun = true;
        var target = plan.Target;
        switch (plan.Kind)
        {
            case TweenKind.MoveTo:
            case TweenKind.MoveBy:
                start = plan.IsLocal ? target.LocalPosition : target.Position;
                break;
            case TweenKind.PunchPosition:
            case TweenKind.ShakePosition:
                // A rest given by the plan wins, then that of an earlier punch or shake; the
                // current position may already be displaced.
                start = plan.Rest ?? RestOfEarlier() ?? target.LocalPosition;
                break;
            case TweenKind.ScaleTo:
            case TweenKind.ScaleBy:
                start = target.LocalScale;
                break;
            case TweenKind.PunchScale:
                start = RestOfEarlier() ?? target.LocalScale;
                break;
            case TweenKind.RotateTo:
            case TweenKind.RotateBy:
                start = target.LocalAngles;
                break;
            case TweenKind.Value:
                start = new Vector3(plan.From, 0, 0);
                break;
            default:
                // Alpha and colour tweens arrive here.
                colored = target.Get<IColored>();
                fromColor = colored?.Color ?? default;
                break;
        }
        // RotateTo may end beyond a full turn: from 350 to 10 degrees it runs to 370. World-space
        // punches are converted to a local displacement once, here.
        end = plan.Kind switch
        {
            TweenKind.MoveBy => start + plan.To,
            TweenKind.ScaleBy => start * plan.To,
            TweenKind.RotateBy => start + plan.To,
            TweenKind.PunchPosition or TweenKind.ShakePosition when !plan.IsLocal => ToLocal(plan.To),
            TweenKind.RotateTo => start with { Z = start.Z + Angles.ShortWay(plan.To.Z - start.Z) },
            _ => plan.To,
        };
    }

    // A punch that starts during another one comes back to where the first began, or the object would stay displaced.
    private Vector3? RestOfEarlier()
    {
        // Scale punches look only for scale punches, while position punches and shakes count as
        // one group. A tween that hasn't begun has no start to offer.
        bool isScale = plan.Kind == TweenKind.PunchScale;
        for (var other = plan.Target.FirstTween; other is not null; other = other.NextOfTarget)
            if (
                other != this
                && other.hasBegun
                && (
                    isScale
                        ? other.Plan.Kind == TweenKind.PunchScale
                        : other.Plan.Kind is TweenKind.PunchPosition or TweenKind.ShakePosition
                )
            )
                return other.start;
        return null;
    }

    // Punches write local positions, so that an object that is carried along meanwhile isn't held back.
    private Vector3 ToLocal(Vector3 way)
    {
        // Moves the target for a moment and reads the local difference, which takes in the
        // parent's rotation and scale, then puts it back.
        var target = plan.Target;
        var (here, local) = (target.Position, target.LocalPosition);
        target.Position = here + way;
        var moved = target.LocalPosition - local;
        target.LocalPosition = local;
        return moved;
    }

    private void Write(float time)
    {
        // Punches and shakes use the raw time instead, so the plan's ease and the direction don't
        // touch them.
        float part = Ease.At(plan.Ease, isBackwards ? 1 - time : time);
        var target = plan.Target;
        switch (plan.Kind)
        {
            case TweenKind.MoveTo:
            case TweenKind.MoveBy:
                Place(target, Between(part));
                break;
            case TweenKind.ScaleTo:
            case TweenKind.ScaleBy:
                target.LocalScale = Between(part) with { Z = target.LocalScale.Z };
                break;
            // Writes the angle that was asked for, 10 rather than the equivalent 370.
            case TweenKind.RotateTo when part == 1:
                Tilt(plan.To.Z);
                break;
            case TweenKind.RotateTo:
            case TweenKind.RotateBy:
                Tilt(Between(part).Z);
                break;
            case TweenKind.PunchPosition:
                PlaceLocally(target, start + end * Swing(time));
                break;
            case TweenKind.PunchScale:
                target.LocalScale = (start + end * Swing(time)) with { Z = target.LocalScale.Z };
                break;
            case TweenKind.ShakePosition:
                // New random offsets each step, within a range that shrinks evenly: a quarter of
                // the displacement at time 0.75, and none at 1, so it ends at rest.
                PlaceLocally(target, start + end * new Vector3(Looks.Range(-1, 1), Looks.Range(-1, 1), 0) * (1 - time));
                break;
            case TweenKind.Value:
                // Nothing is written to the target; the update callback receives the value itself
                // instead of the progress.
                part = Between(part).X;
                break;
            case TweenKind.Alpha when colored is not null:
                // Starts from the current colour, so a tint that changes meanwhile survives the
                // fade.
                colored.Color = colored.Color.WithAlpha(fromColor.A + (plan.To.X - fromColor.A) * part);
                break;
            case TweenKind.Color when colored is not null:
                colored.Color = Color.Lerp(fromColor, plan.ToColor, part);
                break;
        }
        plan.OnUpdate?.Invoke(part);
    }

    // Whatever turns about its upright axis meanwhile isn't held back.
    private void Tilt(float degrees)
    {
        // A yaw more than 0.01 degrees from the starting one was set by something else and is
        // kept; smaller differences are reset.
        float yaw = plan.Target.LocalAngles.Y;
        bool hasTurned = MathF.Abs(Angles.ShortWay(yaw - start.Y)) > 0.01f;
        plan.Target.LocalAngles = new Vector3(start.X, hasTurned ? yaw : start.Y, degrees);
    }

    // Set the exact target, because code detects a finished tween by comparing positions.
    private Vector3 Between(float part) =>
        part switch
        {
            0 => start,
            1 => end,
            _ => start + (end - start) * part,
        };

    /// <summary>
    /// The curve peaks near time 0.06 at 0.6275, so dividing makes the first swing reach the full
    /// displacement.
    /// </summary>
    private static float Swing(float time) => Ease.At(EaseKind.Punch, time) / FirstSwing;

    private static void PlaceLocally(SceneObject target, Vector3 at) => target.LocalPosition = at with { Z = target.LocalPosition.Z };

    /// <summary>
    /// Either way the depth stays the target's current one, whatever the plan's Z says.
    /// </summary>
    private void Place(SceneObject target, Vector3 at)
    {
        if (plan.IsLocal)
            PlaceLocally(target, at);
        else
            target.Position = at with { Z = target.Position.Z };
    }
}
