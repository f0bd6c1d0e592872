using System.Collections;

namespace Zuvivi.Foundation;

/// <summary>Runs an action after a delay, across scene changes.</summary>
public sealed class DelayInvoke : Component
{
    private static DelayInvoke instance
    {
        get
        {
            var my = Session.Of<State>();
            if (!my.Instance.Exists())
                my.Instance = new SceneObject(nameof(DelayInvoke)) { StaysOnSceneChange = true }.Add<DelayInvoke>();
            return my.Instance;
        }
    }

    /// <summary>Without a delay it happens before this returns.</summary>
    /// <param name="ignoreTimeScale">Counts real time, so that it happens even while the game's time stands still.</param>
    /// <param name="updateAction">Called on each frame until then.</param>
    public static Routine DelayDo(Action? completeAction, float delayTime, bool ignoreTimeScale = false, Action? updateAction = null) =>
        instance.StartRoutine(
            ignoreTimeScale ? RunIgnoreTimeScale(completeAction, delayTime, updateAction) : Run(completeAction, delayTime, updateAction)
        );

    public static void StopDelayRoutine(Routine? handle) => handle?.Stop();

    public static IEnumerator Run(Action? completeAction, float delayTime, Action? updateAction = null)
    {
        for (float elapsed = 0; elapsed < delayTime; )
        {
            elapsed += Session.Clock.FrameTime;
            updateAction?.Invoke();
            yield return null;
        }
        completeAction?.Invoke();
    }

    public static IEnumerator RunIgnoreTimeScale(Action? completeAction, float delayTime, Action? updateAction = null)
    {
        double end = Session.Clock.UnscaledTime + delayTime;
        while (Session.Clock.UnscaledTime < end)
        {
            updateAction?.Invoke();
            yield return null;
        }
        completeAction?.Invoke();
    }

    protected override void OnCreated() => Enabled = false;

    private sealed class State
    {
        public DelayInvoke? Instance;
    }
}
