using System.Collections;

namespace Zuvivi.Tutorial;

/// <summary>What the running step of a lesson does in later frames. All of it ends with the step.</summary>
public sealed class StepRoutines
{
    // Grows whenever a step ends: what an earlier one has begun sees that it is stale.
    private int stamp;

    /// <summary>Runs a routine for as long as the running step lasts.</summary>
    public void Run(IEnumerator routine) => LessonStage.Instance.Layer.StartRoutine(WhileStepLasts(routine, stamp));

    /// <summary>Does something in a later frame, unless the running step has ended by then.</summary>
    public void After(float seconds, Action action) => Run(Later(seconds, action));

    internal void End() => stamp++;

    private static IEnumerator Later(float seconds, Action action)
    {
        yield return seconds > 0 ? Wait.Seconds(seconds) : null;
        action();
    }

    private IEnumerator WhileStepLasts(IEnumerator routine, int begunAt)
    {
        while (begunAt == stamp && routine.MoveNext())
            yield return routine.Current;
    }
}
