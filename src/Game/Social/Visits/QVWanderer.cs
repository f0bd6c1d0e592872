using System.Collections;

namespace Zuvivi.Social;

/// <summary>Lets an elf in a friend's camp walk from spot to spot, with pauses between.</summary>
public sealed class QVWanderer : Component
{
    private const float NoDistance = 0.00001f;

    private float speed;
    private float speedFactor;
    private RangeF idleTimeRange = new();
    private Func<QVDestination> getDestination = null!;
    private Routine? loop;

    public void Init(float speed, float speedFactor, RangeF idleTimeRange, Func<QVDestination> getDestination) =>
        (this.speed, this.speedFactor, this.idleTimeRange, this.getDestination) = (speed, speedFactor, idleTimeRange, getDestination);

    public void StartWandering()
    {
        Enabled = true;
        loop = StartRoutine(Loop());
    }

    public void StopWandering()
    {
        Enabled = false;
        StopRoutine(loop);
    }

    protected override void OnCreated() => StopWandering();

    private IEnumerator Loop()
    {
        while (Enabled)
        {
            yield return IdleLoop();
            yield return WanderLoop();
        }
    }

    private IEnumerator IdleLoop()
    {
        yield return Wait.Seconds(idleTimeRange.Random());
    }

    private IEnumerator WanderLoop()
    {
        var destination = getDestination().position;
        var way = destination - Position;
        var direction = way.Length() > NoDistance ? Vector3.Normalize(way) : Vector3.Zero;
        for (float distance = float.MaxValue, step = 0; distance > step; )
        {
            step = speed * speedFactor * Session.Clock.FrameTime;
            distance = Vector3.Distance(Position, destination);
            Position += direction * step;
            yield return null;
        }
        Position = destination;
    }
}
