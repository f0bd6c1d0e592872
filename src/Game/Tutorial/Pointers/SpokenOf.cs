namespace Zuvivi.Tutorial;

/// <summary>Where the things lie that a lesson or tip speaks of, so that its text covers none of them.</summary>
/// <param name="space">The text's parent: places are told in its space.</param>
internal sealed class SpokenOf(SceneObject space)
{
    private readonly List<Rect> places = [];

    public void Add(DrawnObject? item)
    {
        // A fog area's sign stands over the fog.
        if (!item.Exists() || !item.Root.ActiveInHierarchy || item.InFog && item.Get<Component_FogArea>() is null)
            return;
        var box = Globals.GetTotalBounds(item.Object);
        Add(GuiManager.GetScreenPositionOfWorld(box.Min), GuiManager.GetScreenPositionOfWorld(box.Max));
    }

    public void Add(Widget? control)
    {
        if (!control.Exists() || !control.Object.ActiveInHierarchy)
            return;
        Span<Vector3> corners = stackalloc Vector3[4];
        control.GetWorldCorners(corners);
        Add(Vector3.Min(corners[0], corners[2]), Vector3.Max(corners[0], corners[2]));
    }

    /// <summary>How many of them these parts of a text would cover.</summary>
    public int CountUnder(params ReadOnlySpan<Rect> parts)
    {
        int count = 0;
        foreach (var place in places)
            foreach (var part in parts)
                if (part.Overlaps(place))
                {
                    count++;
                    break;
                }
        return count;
    }

    private void Add(Vector3 low, Vector3 high)
    {
        (low, high) = (space.PointToLocal(low), space.PointToLocal(high));
        places.Add(Rect.FromCorners(low.X, low.Y, high.X, high.Y));
    }
}
