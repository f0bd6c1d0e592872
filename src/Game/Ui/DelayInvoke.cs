using System.Collections;

namespace Zuvivi.Ui;

/// <summary>Does something a little later, whatever becomes of the scene.</summary>
[Pending]
public static partial class DelayInvoke
{
    /// <summary>Without a delay it happens at once.</summary>
    public static void DelayDo(Action completeAction, float delayTime, bool ignoreTimeScale = false, Action? updateAction = null)
    {
        if (delayTime <= 0)
            completeAction();
        else
            SceneAttachment.StartRoutine(Run(completeAction, delayTime, ignoreTimeScale));
    }

    private static IEnumerator Run(Action action, float delay, bool ignoreTimeScale)
    {
        yield return ignoreTimeScale ? Wait.UnscaledSeconds(delay) : Wait.Seconds(delay);
        action();
    }
}
