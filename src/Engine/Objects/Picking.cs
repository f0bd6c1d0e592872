namespace Zuvivi.Engine;

/// <summary>Finds what lies under a point of the world.</summary>
public static class Picking
{
    /// <summary>The collider nearest to the viewer at a point.</summary>
    public static Collider? At(Vector2 point)
    {
        Collider? nearest = null;
        foreach (var collider in Collider.Active)
            if (collider.Contains(point) && (nearest is null || collider.Position.Z < nearest.Position.Z))
                nearest = collider;
        return nearest;
    }

    /// <summary>Adds all colliders at a point to a list, nearest first.</summary>
    public static void AllAt(Vector2 point, List<Collider> found)
    {
        int first = found.Count;
        foreach (var collider in Collider.Active)
        {
            if (!collider.Contains(point))
                continue;
            int place = found.Count;
            while (place > first && collider.Position.Z < found[place - 1].Position.Z)
                place--;
            found.Insert(place, collider);
        }
    }
}
