namespace Zuvivi.Engine;

/// <summary>An asynchronous scene load. The scene isn't activated until that is allowed.</summary>
public sealed class SceneLoad : IPending
{
    internal SceneLoad(string name) => Name = name;

    public string Name { get; }

    /// <summary>From 0 to 1; it stays at 0.9 until activation is allowed.</summary>
    public float Progress =>
        IsDone ? 1
        : IsReady ? 0.9f
        : 0;

    public bool MayEnter { get; set; } = true;

    public bool IsDone { get; internal set; }

    internal bool IsReady { get; set; }

    internal Loading<SceneObject>? Preparing { get; init; }
}

public sealed partial class World
{
    private SceneLoad? nextScene;
    private List<SceneObject>? leaving;

    /// <summary>Name of the current scene.</summary>
    public string SceneName { get; private set; } = "";

    /// <summary>Raised when all objects of a new scene have been created.</summary>
    public event Action<string>? SceneLoaded;

    /// <summary>Replaces the scene at the end of this frame. Objects marked to stay are kept.</summary>
    public void LoadScene(string name) => nextScene = new SceneLoad(name);

    /// <summary>Prepares a scene; it is activated at the end of a frame once that is allowed.</summary>
    public SceneLoad LoadSceneAsync(string name, bool mayEnter = true) =>
        nextScene = new SceneLoad(name) { MayEnter = mayEnter, Preparing = Resources.LoadAsync<SceneObject>(name) };

    internal void NoteEnd(SceneObject thing) => leaving?.Add(thing);

    private void ChangeScene()
    {
        if (nextScene is not null)
            ChangeScene(nextScene);
    }

    private void ChangeScene(SceneLoad load)
    {
        if (!load.IsReady)
        {
            if (load.Preparing is { IsDone: false })
                return;
            load.IsReady = true;
            if (!load.MayEnter)
                return;
        }
        if (!load.MayEnter)
            return;

        nextScene = null;
        var scene = Resources.Load<SceneObject>(load.Name);
        if (scene is null)
            Session.Log.Error($"There is no scene \"{load.Name}\"; it comes up empty.");
        LeaveScene();
        SceneName = load.Name;
        scene?.CopyChildrenToRoot();
        Resources.FreeUnused();
        load.IsDone = true;
        if (SceneLoaded is { } loaded)
            foreach (Action<string> call in Delegate.EnumerateInvocationList(loaded))
                Guarded(() => call(load.Name), nameof(SceneLoaded));
    }

    /// <summary>Whoever still refers to an object of the old scene keeps that one alone, and not the whole scene.</summary>
    private void LeaveScene()
    {
        var ended = leaving = [];
        foreach (var root in roots.Where(static root => !root.StaysOnSceneChange).ToArray())
            root.DestroyNow();
        leaving = null;
        // Only now, since what ends may still look at its surroundings.
        foreach (var thing in ended)
            thing.LoseParent();
    }
}
