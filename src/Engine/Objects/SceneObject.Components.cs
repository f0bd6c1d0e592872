namespace Zuvivi.Engine;

public sealed partial class SceneObject
{
    public Items<Component> Components => new(components);

    /// <summary>Adds a component. On an active object its OnCreated runs inside this call.</summary>
    public T Add<T>()
        where T : Component, new() => Add(new T());

    /// <summary>Adds a component that was just made.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        component.Object = this;
        components.Add(component);
        if (activeInHierarchy)
            World.Current.Wake(component);
        return component;
    }

    /// <summary>The first component of that kind on this object.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
            if (component is T found)
                return found;
        return null;
    }

    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    public IEnumerable<T> GetAll<T>()
        where T : class => components.OfType<T>();

    /// <summary>The first one on this object or below it, depth first in child order.</summary>
    public T? GetBelow<T>(bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !activeInHierarchy && !IsTemplate)
            return null;
        var found = Get<T>();
        if (found is not null)
            return found;
        foreach (var child in children)
            if ((found = child.GetBelow<T>(includeInactive)) is not null)
                return found;
        return null;
    }

    /// <summary>All on this object and below it, depth first in child order.</summary>
    public List<T> GetAllBelow<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        CollectBelow(found, includeInactive);
        return found;
    }

    /// <summary>Adds to a list all on this object and below it, depth first in child order.</summary>
    public void CollectBelow<T>(List<T> found, bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !activeInHierarchy && !IsTemplate)
            return;
        foreach (var component in components)
            if (component is T wanted)
                found.Add(wanted);
        foreach (var child in children)
            child.CollectBelow(found, includeInactive);
    }

    /// <summary>The first one on this object or on one above it.</summary>
    public T? GetAbove<T>()
        where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at.Get<T>() is { } found)
                return found;
        return null;
    }

    internal void Drop(Component component) => components.Remove(component);
}
