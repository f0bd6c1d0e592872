namespace Zuvivi.Tutorial;

/// <summary>Where the things lie that a lesson or tip speaks of, so that its text covers none of them.</summary>
/// <param name="space">The text's parent: places are told in its space.</param>
internal sealed class SpokenOf(SceneObject space)
{
    private static readonly Vector3 SizeOfSign = new(1.6f, 1.6f, 0);

    private readonly List<Rect> places = [];
    private readonly List<Rect> onBoard = [];

    public void Add(DrawnObject? item)
    {
        // A fog area's sign stands over the fog.
        if (!item.Exists() || !item.Root.ActiveInHierarchy || item.InFog && item.Get<Component_FogArea>() is null)
            return;
        if (Globals.FindDrawnBounds(item.Object) is { } box)
            Add(box);
    }

    /// <param name="box">A place on the board.</param>
    public void Add(Bounds box)
    {
        Add(GuiManager.GetScreenPositionOfWorld(box.Min), GuiManager.GetScreenPositionOfWorld(box.Max));
        onBoard.Add(places[^1]);
    }

    public void Add(Widget? control)
    {
        if (!control.Exists() || !control.Object.ActiveInHierarchy)
            return;
        Span<Vector3> corners = stackalloc Vector3[4];
        control.GetWorldCorners(corners);
        Add(Vector3.Min(corners[0], corners[2]), Vector3.Max(corners[0], corners[2]));
    }

    /// <summary>What lies in sight on the player's land: the next move is made with some of it.</summary>
    public void AddLandInSight()
    {
        if (CameraManager.Camera.OrNone() is not { } camera)
            return;
        Vector3 low = camera.ScreenToWorld(default);
        Vector3 high = camera.ScreenToWorld(new Vector2(Screen.Width, Screen.Height));
        foreach (var item in DrawnObject.Owned())
            if (item.Definition is { Draggable: true } && item.X > low.X && item.X < high.X && item.Y > low.Y && item.Y < high.Y)
                Add(item);
    }

    /// <summary>The signs of fog that can be lifted: a click on one is the next thing to do.</summary>
    public void AddGreenSigns()
    {
        foreach (var area in Board.Instance?.m_fogMap?.FogAreas.Values ?? [])
            if (area.Exists() && area is { m_fogGoal.isFull: true, isUnLock: false } && area.Get<DrawnObject>() is { } sign)
                Add(new Bounds(sign.DrawnCenter, SizeOfSign));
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

    /// <summary>How much of them these parts of a text would cover: 1 for each that is wholly under one.</summary>
    public float ShareUnder(params ReadOnlySpan<Rect> parts)
    {
        float sum = 0;
        foreach (var place in places)
        {
            float most = 0;
            foreach (var part in parts)
                if (part.Overlaps(place) && part.Intersection(place) is var covered)
                    most = Math.Max(most, covered.Width * covered.Height / (place.Width * place.Height));
            sum += most;
        }
        return sum;
    }

    /// <summary>
    /// How far the board must move, up above 0, so that these parts of a text cover no item on it. The items in sight stay there, even if
    /// some are then covered.
    /// </summary>
    public float WayOutOf(bool isAbove, Rect sight, params ReadOnlySpan<Rect> parts)
    {
        float way = 0;
        float room = float.PositiveInfinity;
        foreach (var place in onBoard)
        {
            if (!place.Overlaps(sight))
                continue;
            room = Math.Min(room, isAbove ? sight.Top - place.Top : place.Y - sight.Y);
            foreach (var part in parts)
                if (part.Overlaps(place))
                    way = Math.Max(way, isAbove ? part.Top - place.Y : place.Top - part.Y);
        }
        way = Math.Min(way, Math.Max(room, 0));
        return isAbove ? way : -way;
    }

    /// <summary>Converts a length on the board.</summary>
    public float ToWorld(float length) =>
        length
        / (
            space.PointToLocal(GuiManager.GetScreenPositionOfWorld(Vector3.UnitY))
            - space.PointToLocal(GuiManager.GetScreenPositionOfWorld(default))
        ).Y;

    private void Add(Vector3 low, Vector3 high)
    {
        (low, high) = (space.PointToLocal(low), space.PointToLocal(high));
        places.Add(Rect.FromCorners(low.X, low.Y, high.X, high.Y));
    }
}
