using System.Collections;

namespace Zuvivi.Engine;

/// <summary>Behaviour or visuals on a scene object. The engine calls the "On" methods; an exception in one is reported and ends only that call.</summary>
public abstract class Component : IMortal
{
    private bool enabled = true;

    /// <summary>The object that this component belongs to.</summary>
    public SceneObject Object { get; internal set; } = null!;

    public bool IsDestroyed { get; internal set; }

    /// <summary>A disabled component gets no frame callbacks and draws nothing, but its methods work and its routines continue.</summary>
    [Authored]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (Object is not null && IsCreated && Object.ActiveInHierarchy)
                World.Current.Switch(this);
        }
    }

    /// <summary>True while it is enabled and its object is active in the hierarchy.</summary>
    public bool IsActive => enabled && !IsDestroyed && Object is { ActiveInHierarchy: true };

    internal bool IsCreated { get; set; }

    internal bool IsSwitchedOn { get; set; }

    internal bool IsStarted { get; set; }

    internal List<Routine>? Routines { get; set; }

    internal int FramePlace { get; set; } = -1;

    internal int LatePlace { get; set; } = -1;

    internal int StepPlace { get; set; } = -1;

    // Its counterpart in the copy that is being made.
    internal int CopyStamp { get; set; }

    internal Component? LastCopy { get; set; }

    /// <inheritdoc cref="SceneObject.IsInherited"/>
    internal bool IsInherited { get; set; }

    public string Name
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    public Vector3 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    public Vector3 LocalPosition
    {
        get => Object.LocalPosition;
        set => Object.LocalPosition = value;
    }

    public T? Get<T>()
        where T : class => Object.Get<T>();

    public void SetActive(bool active) => Object.SetActive(active);

    /// <summary>
    /// Starts a timed routine that belongs to this component. It runs up to its first wait inside this call, and ends
    /// when the object is deactivated or destroyed.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => World.Current.Routines.Start(this, steps);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines()
    {
        if (Routines is null)
            return;
        foreach (var routine in Routines.ToArray())
            routine.Stop();
    }

    /// <summary>Removes this component at the end of the frame.</summary>
    public void Destroy() => World.Current.DestroyLater(this);

    /// <summary>Removes this component at once.</summary>
    public void DestroyNow() => World.Current.End(this);

    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    protected virtual void OnStarted() { }

    protected virtual void OnFrame() { }

    protected virtual void OnLateFrame() { }

    protected virtual void OnPhysicsStep() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    protected virtual void OnAppFocus(bool focused) { }

    protected virtual void OnAppPause(bool paused) { }

    protected virtual void OnAppQuit() { }

    // Internal entry points, since the engine can't call the protected methods directly.
    internal void CallCreated() => OnCreated();

    internal void CallEnabled() => OnEnabled();

    internal void CallStarted() => OnStarted();

    internal void CallFrame() => OnFrame();

    internal void CallLateFrame() => OnLateFrame();

    internal void CallPhysicsStep() => OnPhysicsStep();

    internal void CallDisabled() => OnDisabled();

    internal void CallDestroyed() => OnDestroyed();

    internal void CallAppFocus(bool focused) => OnAppFocus(focused);

    internal void CallAppPause(bool paused) => OnAppPause(paused);

    internal void CallAppQuit() => OnAppQuit();

    public override string ToString() => $"{GetType().Name} of {Object}";
}
