using System.Collections;

namespace Zuvivi.Worlds;

/// <summary>Makes its object hover up and down forever, after a random delay so that neighbours aren't in sync.</summary>
public sealed class QVFlying : Component
{
    [Authored]
    internal float displacementY;

    [Authored]
    internal float animationDuration = 1;

    [Authored]
    internal RangeF animationDelayRange = new();
    private Routine? loop;

    public void Init(float displacementY, float animationDuration, RangeF animationDelayRange)
    {
        this.displacementY = displacementY;
        this.animationDuration = animationDuration;
        this.animationDelayRange = animationDelayRange;
    }

    [Authored]
    public void StartFlying()
    {
        Enabled = true;
        loop = StartRoutine(FlyingLoop());
    }

    /// <summary>Starts no more hovering; one that is under way goes on.</summary>
    [Authored]
    public void StopFlying()
    {
        Enabled = false;
        StopRoutine(loop);
    }

    private IEnumerator FlyingLoop()
    {
        while (Enabled)
        {
            yield return Wait.Seconds(animationDelayRange.Random());
            yield return AnimationLoop();
        }
    }

    private IEnumerator AnimationLoop() =>
        Motion
            .LocalMoveY(Object, Object.LocalPosition.Y + displacementY, animationDuration)
            .SetEase(EaseKind.QuadInOut)
            .SetLoops(-1, MotionLoop.Yoyo)
            .Wait();
}
