namespace Zuvivi.Engine;

public sealed partial class SceneObject
{
    private bool activeSelf = true;
    private bool activeInHierarchy;

    /// <summary>The object's own flag.</summary>
    [Authored]
    public bool Active
    {
        get => activeSelf;
        set => SetActive(value);
    }

    /// <summary>True when it and all its ancestors are active. Otherwise it isn't drawn, hit, updated or started.</summary>
    public bool ActiveInHierarchy => activeInHierarchy;

    /// <summary>Marks a root object as one that outlives scene changes.</summary>
    public bool StaysOnSceneChange { get; set; }

    public void SetActive(bool active)
    {
        if (activeSelf == active)
            return;
        activeSelf = active;
        RefreshActive();
    }

    /// <summary>Destroys the object with all below it at the end of the frame; until then it is still found.</summary>
    public void Destroy() => World.Current.DestroyLater(this);

    /// <summary>Destroys the object after so many seconds of game time.</summary>
    public void DestroyAfter(float seconds) => World.Current.DestroyAfter(this, seconds);

    /// <summary>Destroys the object with all below it at once.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        if (!IsTemplate)
        {
            activeSelf = false;
            RefreshActive();
            World.Current.LeaveRoot(this);
        }
        Parent?.children.Remove(this);
        End();
    }

    /// <summary>
    /// Copies this object with all below it, by default to the root of the scene. Links inside the tree point into the
    /// copy; pictures, materials and clips stay shared. OnCreated of all active components has run on return.
    /// </summary>
    /// <param name="setUp">Runs before the first OnCreated, to place the copy.</param>
    public SceneObject Copy(SceneObject? parent = null, Action<SceneObject>? setUp = null)
    {
        var copy = ObjectCopier.Copy(this, toTemplate: parent is { IsTemplate: true });
        return Place(copy, parent, setUp);
    }

    /// <summary>Copies this object to a place in the world.</summary>
    public SceneObject Copy(Vector3 position, SceneObject? parent = null) => Copy(parent, copy => copy.Position = position);

    /// <summary>Copies this object into a new template.</summary>
    public SceneObject CopyAsTemplate() => ObjectCopier.Copy(this, toTemplate: true);

    /// <summary>Copies what stands below this object to the root of the scene, with the links between them.</summary>
    internal void CopyChildrenToRoot()
    {
        var copy = ObjectCopier.Copy(this, toTemplate: false);
        var arrivals = copy.children.ToArray();
        copy.children.Clear();
        foreach (var child in arrivals)
        {
            child.Parent = null;
            World.Current.JoinRoot(child);
        }
        foreach (var child in arrivals)
            child.RefreshActive();
    }

    private static SceneObject Place(SceneObject copy, SceneObject? parent, Action<SceneObject>? setUp)
    {
        if (parent is not null)
        {
            copy.Parent = parent;
            parent.children.Add(copy);
        }
        else
        {
            World.Current.JoinRoot(copy);
        }
        setUp?.Invoke(copy);
        copy.RefreshActive();
        return copy;
    }

    /// <summary>Creates an object whose components get no callbacks yet; the copier fills it.</summary>
    internal static SceneObject Asleep(SceneObject original, bool asTemplate)
    {
        var copy = new SceneObject(original.Name, asTemplate)
        {
            activeInHierarchy = false,
            activeSelf = original.activeSelf,
            layer = original.layer,
            localPosition = original.localPosition,
            localRotation = original.localRotation,
            localScale = original.localScale,
        };
        copy.components.Capacity = original.components.Count;
        copy.children.Capacity = original.children.Count;
        return copy;
    }

    internal void AdoptAsleep(SceneObject child)
    {
        child.Parent = this;
        children.Add(child);
    }

    internal void AdoptAsleep(Component component)
    {
        component.Object = this;
        components.Add(component);
    }

    /// <summary>The head of the linked list of this object's tweens.</summary>
    internal RunningTween? FirstTween { get; set; }

    internal int CopyStamp { get; set; }

    internal SceneObject? LastCopy { get; set; }

    // Propagates the active state to the children, then notifies the components that changed.
    private void RefreshActive()
    {
        if (IsTemplate || IsDestroyed)
            return;
        bool now = activeSelf && (Parent?.activeInHierarchy ?? true);
        if (now == activeInHierarchy)
            return;
        var world = World.Current;
        var changed = world.BorrowList();
        SpreadActive(now, changed);
        if (now)
            world.Wake(changed);
        else
            world.Sleep(changed);
        world.ReturnList(changed);
    }

    private void SpreadActive(bool now, List<Component> changed)
    {
        activeInHierarchy = now;
        if (!now && FirstTween is not null)
            Tweener.Stop(this);
        changed.AddRange(components);
        foreach (var child in children)
            if (child.activeSelf && child.activeInHierarchy != now)
                child.SpreadActive(now, changed);
    }

    internal void LoseParent() => Parent = null;

    private void End()
    {
        for (int i = children.Count - 1; i >= 0; i--)
            children[i].End();
        for (int i = components.Count - 1; i >= 0; i--)
            World.EndOf(components[i]);
        children.Clear();
        IsDestroyed = true;
        World.Current.NoteEnd(this);
    }
}
