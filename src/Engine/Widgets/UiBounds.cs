namespace Zuvivi.Engine;

/// <summary>How much room widgets take.</summary>
public static class UiBounds
{
    /// <summary>The box around all active widgets on and below an object, in the space of another one; null without any.</summary>
    public static Rect? Of(SceneObject thing, SceneObject relativeTo)
    {
        Rect? box = null;
        Collect(thing, relativeTo, ref box);
        return box;
    }

    private static void Collect(SceneObject at, SceneObject relativeTo, ref Rect? box)
    {
        if (!at.Active && at.Parent?.Get<RecycledList>()?.HasCulled(at) != true)
            return;
        foreach (var component in at.Components)
            if (component is Widget { Enabled: true, IsDecoration: false } widget)
            {
                var area = Corner.Convert(at, widget.Area, relativeTo);
                box = box?.Union(area) ?? area;
            }
        foreach (var child in at.Children)
            Collect(child, relativeTo, ref box);
    }
}
