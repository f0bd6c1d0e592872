namespace Zuvivi.Engine;

/// <summary>Puts its active children into rows and columns that are as wide and high as what stands in them.</summary>
public sealed class TableLayout : Component
{
    private readonly List<(SceneObject Item, Rect Box)> items = [];

    /// <summary>Columns; 0 for a single row.</summary>
    [Authored]
    public int Columns { get; set; } = 1;

    /// <summary>Room around each cell.</summary>
    [Authored]
    public Vector2 Padding { get; set; }

    /// <summary>Which point of the table stands at the object's place.</summary>
    [Authored]
    public Vector2 Pivot { get; set; } = new(0, 1);

    /// <summary>Size of the table after the last layout.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Puts all children into their cells.</summary>
    [Authored]
    public void Reposition()
    {
        items.Clear();
        foreach (var child in Object.Children)
            if (child.Active)
            {
                var box = UiBounds.Of(child, Object) ?? default;
                items.Add((child, box with { X = box.X - child.LocalPosition.X, Y = box.Y - child.LocalPosition.Y }));
            }
        int columns = Columns > 0 ? Columns : Math.Max(items.Count, 1);
        int rows = (items.Count + columns - 1) / columns;
        var widths = new float[columns];
        var heights = new float[rows];
        for (int i = 0; i < items.Count; i++)
        {
            widths[i % columns] = Math.Max(widths[i % columns], items[i].Box.Width + Padding.X * 2);
            heights[i / columns] = Math.Max(heights[i / columns], items[i].Box.Height + Padding.Y * 2);
        }
        Size = new Vector2(widths.Sum(), heights.Sum());

        float y = Size.Y * (1 - Pivot.Y);
        for (int row = 0; row < rows; row++)
        {
            float x = -Size.X * Pivot.X;
            for (int column = 0; column < columns && row * columns + column < items.Count; column++)
            {
                var (item, box) = items[row * columns + column];
                item.LocalPosition = new Vector3(
                    x + Padding.X - box.X,
                    y - heights[row] / 2 - box.Height / 2 - box.Y,
                    item.LocalPosition.Z
                );
                x += widths[column];
            }
            y -= heights[row];
        }
    }

    protected override void OnStarted() => Reposition();
}
