namespace Zuvivi.Foundation;

/// <summary>A column and a row.</summary>
public readonly record struct QVIndex(int x, int y)
{
    public static QVIndex zero => default;

    public static QVIndex operator +(QVIndex a, QVIndex b) => new(a.x + b.x, a.y + b.y);

    public static QVIndex operator -(QVIndex a, QVIndex b) => new(a.x - b.x, a.y - b.y);

    /// <summary>Visits a rectangle row by row; the far corner doesn't belong to it.</summary>
    public static void Enumerate(QVIndex from, QVIndex to, Action<QVIndex> fn)
    {
        for (int y = from.y; y < to.y; y++)
        for (int x = from.x; x < to.x; x++)
            fn(new QVIndex(x, y));
    }

    public Vector2 ToVector2() => new(x, y);

    public override int GetHashCode() => unchecked(x * 397) ^ y;

    public override string ToString() => $"({x}, {y})";
}

/// <summary>A column and a row that can be changed.</summary>
public sealed class IntCoordinate2D(int x, int y)
{
    public int X = x;
    public int Y = y;
}
