namespace Zuvivi.Engine;

/// <summary>All scene objects of a game: their lifetime and their per-frame callbacks.</summary>
public sealed partial class World
{
    private readonly List<SceneObject> roots = [];
    private readonly List<Component> newcomers = [];
    private readonly CallList frameCalls = new((c, place) => c.FramePlace = place, c => c.FramePlace);
    private readonly CallList lateCalls = new((c, place) => c.LatePlace = place, c => c.LatePlace);
    private readonly CallList stepCalls = new((c, place) => c.StepPlace = place, c => c.StepPlace);
    private readonly List<Component> appListeners = [];
    private readonly List<IMortal> dying = [];
    private readonly List<(SceneObject Object, double Time)> dyingLater = [];
    private readonly Stack<List<Component>> spareLists = new();

    public static World Current => Session.Of<World>();

    /// <summary>Objects without a parent.</summary>
    public IReadOnlyList<SceneObject> Roots => roots;

    internal RoutineRunner Routines { get; } = new();

    /// <summary>Routines under way, for tests that look for left-overs.</summary>
    public int RoutineCount => Routines.Count;

    /// <summary>The iterators of the routines under way, for tests that ask whose they are.</summary>
    public IEnumerable<object> RoutineSteps => Routines.Steps;

    /// <summary>Objects alive, at any depth.</summary>
    public int ObjectCount
    {
        get
        {
            int count = 0;
            foreach (var root in roots)
                count += Count(root);
            return count;

            static int Count(SceneObject at)
            {
                int count = 1;
                foreach (var child in at.Children)
                    count += Count(child);
                return count;
            }
        }
    }

    /// <summary>The first active component of a type in the scene, kept objects included.</summary>
    public T? FindFirst<T>(bool includeInactive = false)
        where T : class
    {
        foreach (var root in roots)
            if (root.GetBelow<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    public List<T> FindAll<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        foreach (var root in roots)
            root.CollectBelow(found, includeInactive);
        return found;
    }

    /// <summary>The first active object of that name, or at the end of that slash path from a root.</summary>
    public SceneObject? Find(string nameOrPath)
    {
        int slash = nameOrPath.IndexOf('/');
        foreach (var root in roots)
        {
            if (slash < 0)
            {
                if (FindActive(root, nameOrPath) is { } found)
                    return found;
            }
            else if (nameOrPath.AsSpan(0, slash).SequenceEqual(root.Name) && root.Find(nameOrPath[(slash + 1)..]) is { } found)
            {
                return found;
            }
        }
        return null;

        static SceneObject? FindActive(SceneObject at, string name)
        {
            if (!at.ActiveInHierarchy)
                return null;
            if (at.Name == name)
                return at;
            foreach (var child in at.Children)
                if (FindActive(child, name) is { } found)
                    return found;
            return null;
        }
    }

    /// <summary>Reports an exception thrown by a callback.</summary>
    public void Report(Exception error, string where) =>
        Session.Log.Error($"{error.GetType().Name} in {where}: {error.Message}\n{error.StackTrace}");

    internal void JoinRoot(SceneObject root) => roots.Add(root);

    internal void LeaveRoot(SceneObject root)
    {
        if (root.Parent is null)
            roots.Remove(root);
    }

    internal List<Component> BorrowList() => spareLists.TryPop(out var list) ? list : [];

    internal void ReturnList(List<Component> list)
    {
        list.Clear();
        spareLists.Push(list);
    }

    internal void Wake(Component component)
    {
        var one = BorrowList();
        one.Add(component);
        Wake(one);
        ReturnList(one);
    }

    // All OnCreated before any OnEnabled: a component may count on its neighbours being set up.
    internal void Wake(List<Component> components)
    {
        foreach (var component in components)
        {
            if (component.IsCreated || component.IsDestroyed || !component.Object.ActiveInHierarchy)
                continue;
            component.IsCreated = true;
            if (CallbackTable.Of(component.GetType()).HasFlag(Callbacks.App))
                appListeners.Add(component);
            try
            {
                component.CallCreated();
            }
            catch (Exception error)
            {
                Report(error, $"{component}, OnCreated");
            }
        }
        foreach (var component in components)
            Switch(component);
    }

    internal void Sleep(List<Component> components)
    {
        foreach (var component in components)
        {
            if (component.Object.ActiveInHierarchy)
                continue;
            Switch(component);
            component.StopAllRoutines();
        }
    }

    /// <summary>Registers or unregisters a component's callbacks to match whether it is active.</summary>
    internal void Switch(Component component)
    {
        bool on = component.IsCreated && component.IsActive;
        if (on == component.IsSwitchedOn)
            return;
        component.IsSwitchedOn = on;
        if (on && !component.IsStarted)
            newcomers.Add(component);
        var callbacks = CallbackTable.Of(component.GetType());
        Enlist(frameCalls, Callbacks.Frame);
        Enlist(lateCalls, Callbacks.LateFrame);
        Enlist(stepCalls, Callbacks.PhysicsStep);
        try
        {
            if (on)
                component.CallEnabled();
            else
                component.CallDisabled();
        }
        catch (Exception error)
        {
            Report(error, $"{component}, {(on ? "OnEnabled" : "OnDisabled")}");
        }

        void Enlist(CallList list, Callbacks callback)
        {
            if (!callbacks.HasFlag(callback))
                return;
            if (on)
                list.Add(component);
            else
                list.Remove(component);
        }
    }

    internal void DestroyLater(IMortal thing) => dying.Add(thing);

    internal void DestroyAfter(SceneObject thing, float seconds) => dyingLater.Add((thing, Session.Clock.GameTime + seconds));

    internal void End(Component component)
    {
        if (component.IsDestroyed)
            return;
        EndOf(component);
        component.Object.Drop(component);
    }

    internal static void EndOf(Component component)
    {
        if (component.IsDestroyed)
            return;
        if (component.IsCreated)
        {
            var world = Current;
            component.Enabled = false;
            component.StopAllRoutines();
            if (CallbackTable.Of(component.GetType()).HasFlag(Callbacks.App))
                world.appListeners.Remove(component);
            try
            {
                component.CallDestroyed();
            }
            catch (Exception error)
            {
                world.Report(error, $"{component}, OnDestroyed");
            }
        }
        component.IsDestroyed = true;
    }

    private void RemoveTheDead()
    {
        double now = Session.Clock.GameTime;
        for (int i = dyingLater.Count - 1; i >= 0; i--)
            if (dyingLater[i].Time <= now)
            {
                dying.Add(dyingLater[i].Object);
                dyingLater.RemoveAt(i);
            }
        // Destroying an object may destroy others.
        for (int i = 0; i < dying.Count; i++)
        {
            if (dying[i] is SceneObject thing)
                thing.DestroyNow();
            else
                End((Component)dying[i]);
        }
        dying.Clear();
    }
}
