/*
 * Gives code without a component of its own a place to run routines and to get frame and pause
 * callbacks. The static methods go through Instance, which makes the host object on first use and
 * keeps it in the session's State; the host's OnFrame and OnAppPause then call the listeners. Once
 * the host is destroyed no new one is made, and the static methods that need it do nothing.
 */
using System.Collections;

namespace Zuvivi.Foundation;

/// <summary>A hidden object that outlives scene changes: plain services run their timed routines on it.</summary>
public sealed partial class SceneAttachment : Component
{
    public const string OBJECT_NAME = "_SceneAttachment";

    private readonly List<Action<bool>> pauseListeners = [];
    private readonly List<Action> updateListeners = [];

    private sealed class State
    {
        public SceneAttachment? Instance;
        public bool IsQuitting;
    }

    /// <summary>The one of this run, made when first needed; null once the game is quitting.</summary>
    private static SceneAttachment? Instance
    {
        get
        {
            var state = Session.Of<State>();
            if (state.IsQuitting || state.Instance.Exists())
                return state.Instance.OrNone();
            return state.Instance = new SceneObject(OBJECT_NAME) { StaysOnSceneChange = true }.Add<SceneAttachment>();
        }
    }

    /// <summary>
    /// The cast reaches the inherited instance method, which this static one hides. With no host
    /// nothing runs and the result is null.
    /// </summary>
    public static new Routine? StartRoutine(IEnumerator routine) => Instance is { } host ? ((Component)host).StartRoutine(routine) : null;

    public static new void StopRoutine(Routine? routine) => routine?.Stop();

    public static void AddPauseListener(Action<bool> pauseAction) => Add(Instance?.pauseListeners, pauseAction);

    public static void AddUpdateListener(Action updateAction) => Add(Instance?.updateListeners, updateAction);

    protected override void OnFrame()
    {
        if (updateListeners.Count == 0)
            return;
        // Runs over a copy, since a listener may add or remove listeners; such a change counts
        // from the next frame.
        foreach (var listener in updateListeners.ToArray())
            listener();
    }

    protected override void OnAppPause(bool isPaused)
    {
        foreach (var listener in pauseListeners.ToArray())
            listener(isPaused);
    }

    /// <summary>
    /// Without this flag a call during shutdown would make a fresh host.
    /// </summary>
    protected override void OnDestroyed() => Session.Of<State>().IsQuitting = true;

    private static void Add<T>(List<T>? listeners, T listener)
    {
        // With no host the list is null and the comparison false, so nothing is added; a listener
        // already in the list isn't added again.
        if (listeners?.Contains(listener) == false)
            listeners.Add(listener);
    }
}
