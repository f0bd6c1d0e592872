namespace Zuvivi.Engine;

/// <summary>
/// A named node of the scene tree, with a transform and components. Templates are scene objects that belong to no scene: they get no
/// callbacks and aren't drawn.
/// </summary>
public sealed partial class SceneObject : IMortal
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];
    private int layer;

    /// <summary>Makes an empty object at the root of the current scene, or below a parent.</summary>
    public SceneObject(string name = "", SceneObject? parent = null)
        : this(name, isTemplate: false)
    {
        World.Current.JoinRoot(this);
        if (parent is not null)
            SetParent(parent, keepWorldPlace: false);
    }

    private SceneObject(string name, bool isTemplate)
    {
        Name = name;
        IsTemplate = isTemplate;
        activeInHierarchy = !isTemplate;
    }

    [Authored, Names(ContentKind.Mixed)]
    public string Name { get; set; }

    /// <summary>True for a tree that is only there to be copied.</summary>
    public bool IsTemplate { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Number of the layer that decides which camera sees it and which touches reach it, 0 to 31.</summary>
    [Authored]
    public int Layer
    {
        get => layer;
        set
        {
            layer = value;
            TreeChanges++;
        }
    }

    /// <summary>A counter that increases when its layer or its ancestors change.</summary>
    internal int TreeChanges { get; private set; }

    /// <summary>A template builder took it over from the pattern, and no element has changed it yet.</summary>
    internal bool IsInherited { get; set; }

    internal void MarkTreeChanged()
    {
        TreeChanges++;
        foreach (var child in children)
            child.MarkTreeChanged();
    }

    public SceneObject? Parent { get; private set; }

    public Items<SceneObject> Children => new(children);

    /// <summary>The topmost object above this one, or itself.</summary>
    public SceneObject Root => Parent is null ? this : Parent.Root;

    /// <summary>A new object that belongs to no scene, to be filled and then copied.</summary>
    public static SceneObject NewTemplate(string name, SceneObject? parent = null)
    {
        var made = new SceneObject(name, isTemplate: true);
        if (parent is not null)
            made.SetParent(parent, keepWorldPlace: false);
        return made;
    }

    /// <summary>Sets the layer of this object and of all below it.</summary>
    public void SetLayerOfTree(int layer)
    {
        Layer = layer;
        foreach (var child in children)
            child.SetLayerOfTree(layer);
    }

    /// <summary>True when this is the other object or stands somewhere below it.</summary>
    public bool IsWithin(SceneObject other)
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at == other)
                return true;
        return false;
    }

    /// <summary>Its index among its siblings.</summary>
    public int PlaceInParent
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
        }
    }

    /// <summary>Reparents this object, or moves it to the scene's root. It keeps either its world position or its local position.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (parent == Parent)
            return;
        if (parent is { IsDestroyed: true })
            throw new InvalidOperationException($"{parent.Name} is destroyed, so {Name} can't go below it.");
        if (parent is not null && parent.IsWithin(this))
            throw new InvalidOperationException($"{Name} can't go below its own child {parent.Name}.");

        var (position, rotation, scale) = keepWorldPlace ? (Position, Rotation, WorldScale) : default;
        if (Parent is not null)
            Parent.children.Remove(this);
        else if (!IsTemplate)
            World.Current.LeaveRoot(this);

        Parent = parent;
        if (parent is not null)
            parent.children.Add(this);
        else if (!IsTemplate)
            World.Current.JoinRoot(this);

        MarkMoved();
        MarkTreeChanged();
        if (keepWorldPlace)
        {
            Position = position;
            Rotation = rotation;
            WorldScale = scale;
        }
        RefreshActive();
    }

    /// <summary>First child of that name at any depth, inactive ones too; or the one at the end of a slash path.</summary>
    public SceneObject? Find(string nameOrPath)
    {
        if (nameOrPath.Contains('/'))
        {
            var at = this;
            foreach (var step in nameOrPath.Split('/'))
            {
                at = at.FindChild(step);
                if (at is null)
                    return null;
            }
            return at;
        }
        return FindChild(nameOrPath) ?? FindBelow(nameOrPath);
    }

    /// <summary>First direct child of that name.</summary>
    public SceneObject? FindChild(string name)
    {
        foreach (var child in children)
            if (child.Name == name)
                return child;
        return null;
    }

    private SceneObject? FindBelow(string name)
    {
        foreach (var child in children)
        {
            var found = child.Name == name ? child : child.FindBelow(name);
            if (found is not null)
                return found;
        }
        return null;
    }

    public override string ToString() => IsDestroyed ? $"{Name} (destroyed)" : Name;
}
