/*
 * Blends a vector of the target between two ends, which are read on the first Show, so after any
 * delay, and then kept for all loops.
 */
namespace Zuvivi.Engine;

/// <summary>Moves, scales or turns a scene object.</summary>
internal sealed class ObjectMotion(
    SceneObject target,
    Vector3 to,
    float seconds,
    Func<SceneObject, Vector3> get,
    Action<SceneObject, Vector3> set
) : Motion
{
    private bool hasBegun;
    private Vector3 start;
    private Vector3 end;

    public bool IsTurn { get; init; }

    private protected override float Duration => seconds;

    private protected override bool IsOrphan => target.IsDestroyed;

    private protected override void Show(float part, float eased, int run)
    {
        if (!hasBegun)
            Begin();
        var (from, until) = (start, end);
        if (Loop == MotionLoop.Incremental)
        {
            // Shifts both ends by whole runs: from 1 to 3, run 2 goes from 5 to 7.
            from += run * (end - start);
            until += run * (end - start);
        }
        set(
            target,
            eased switch
            {
                0 => from,
                1 => until,
                _ => from + (until - from) * eased,
            }
        );
    }

    private void Begin()
    {
        hasBegun = true;
        start = get(target);
        end = to;
        if (IsFrom)
            (start, end) = (end, start);
        // Must follow the swap, as it moves whichever value is now the start: 350 to 10 degrees
        // becomes −10 to 10.
        if (IsTurn)
            start = end - new Vector3(Angles.ShortWay(end.X - start.X), Angles.ShortWay(end.Y - start.Y), Angles.ShortWay(end.Z - start.Z));
    }
}
