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
        int before = found.Count;
        foreach (var collider in Collider.Active)
            if (collider.Contains(point))
                found.Add(collider);
        found.Sort(before, found.Count - before, nearestFirst);
    }

    private static readonly Comparer<Collider> nearestFirst = Comparer<Collider>.Create(static (a, b) => a.Position.Z.CompareTo(b.Position.Z));
}
