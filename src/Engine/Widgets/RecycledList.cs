namespace Zuvivi.Engine;

/// <summary>
/// A long list from a few rows: those that scroll out at one end come in again at the other, to be filled for the entry
/// that they now stand for. Rows of a vertical list have the indexes 0, -1, -2 ..., as their places go down.
/// </summary>
public class RecycledList : Component
{
    private readonly List<SceneObject> rows = [];
    private ScrollView? view;
    private bool isFirstTime = true;

    /// <summary>Distance between rows.</summary>
    [Authored]
    public int ItemSize { get; set; } = 100;

    /// <summary>Lowest and highest index; equal ones mean that there is no end.</summary>
    [Authored]
    public int MinIndex { get; set; }

    [Authored]
    public int MaxIndex { get; set; }

    /// <summary>Hides rows that are out of sight.</summary>
    [Authored]
    public bool CullsContent { get; set; } = true;

    /// <summary>Leaves hidden rows alone.</summary>
    [Authored]
    public bool SkipsInactive { get; set; }

    /// <summary>Fills a row: gets the row, its place among the rows, and the index it stands for.</summary>
    public Action<SceneObject, int, int>? Fill { get; set; }

    public IReadOnlyList<SceneObject> Rows => rows;

    protected ScrollView? View => view.OrNone() ?? (view = Object.GetAbove<ScrollView>());

    protected bool IsHorizontal => View is { Movement: ScrollMovement.Horizontal };

    /// <summary>True until the rows were filled for the first time.</summary>
    protected bool IsFirstTime => isFirstTime;

    /// <summary>Takes the rows in their present order and fills them from the beginning.</summary>
    [Authored]
    public void SortRows()
    {
        rows.Clear();
        if (View is not { Movement: not ScrollMovement.Both })
            return;
        foreach (var child in Object.Children)
            if (!SkipsInactive || child.ActiveInHierarchy)
                rows.Add(child);
        bool horizontal = IsHorizontal;
        var sorted = rows.OrderBy(row => horizontal ? row.LocalPosition.X : -row.LocalPosition.Y).ToArray();
        rows.Clear();
        rows.AddRange(sorted);
        ResetRows();
    }

    /// <summary>Puts the rows to the first places and fills them.</summary>
    public void ResetRows()
    {
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].LocalPosition = IsHorizontal ? new Vector3(i * ItemSize, 0, 0) : new Vector3(0, -i * ItemSize, 0);
            Refill(rows[i], i);
        }
    }

    /// <summary>Moves rows that are out of sight to the other end.</summary>
    public virtual void Wrap()
    {
        if (View is not { } view || rows.Count == 0)
            return;
        bool horizontal = IsHorizontal;
        bool allWithin = true;
        float extent = rows.Count * ItemSize * 0.5f;
        Span<Vector3> corners = stackalloc Vector3[4];
        view.Panel.GetWorldCorners(corners);
        var (first, third) = (Object.PointToLocal(corners[0]), Object.PointToLocal(corners[2]));
        float low = horizontal ? first.X : first.Y;
        float high = horizontal ? third.X : third.Y;
        float center = (low + high) / 2;
        for (int i = 0; i < rows.Count; i++)
        {
            var row = rows[i];
            var at = row.LocalPosition;
            float along = horizontal ? at.X : at.Y;
            float distance = along - center;
            if (distance < -extent || distance > extent)
            {
                float jump = distance < 0 ? extent * 2 : -extent * 2;
                // Fast scrolling can wrap the rows several times in a frame; at the list's ends fewer are left.
                int due = (int)MathF.Ceiling((MathF.Abs(distance) - extent) / (extent * 2));
                int rounds = due;
                while (rounds > 0 && !HasEntry(along + jump * rounds))
                    rounds--;
                allWithin &= rounds == due;
                distance += jump * Math.Max(rounds, 1);
                if (rounds > 0)
                {
                    along += jump * rounds;
                    row.LocalPosition = horizontal ? at with { X = along } : at with { Y = along };
                    Refill(row, i);
                }
            }
            else if (isFirstTime)
            {
                Refill(row, i);
            }
            if (CullsContent && !Touches.IsPressed(row))
                row.SetActive(distance + center > low - ItemSize && distance + center < high + ItemSize);
        }
        view.RestrictsWithinPanel = !allWithin;
        view.InvalidateBounds();
    }

    /// <summary>The index that a row stands for, by its place.</summary>
    public virtual int RealIndexOf(SceneObject row) =>
        (int)MathF.Round((IsHorizontal ? row.LocalPosition.X : row.LocalPosition.Y) / ItemSize);

    /// <summary>The row is hidden because it is out of sight, and still takes its room.</summary>
    internal bool HasCulled(SceneObject row) => CullsContent && rows.Contains(row);

    private bool HasEntry(float along) =>
        MinIndex == MaxIndex || (int)MathF.Round(along / ItemSize) is var index && index >= MinIndex && index <= MaxIndex;

    protected void Refill(SceneObject row, int place) => Fill?.Invoke(row, place, RealIndexOf(row));

    protected override void OnStarted()
    {
        SortRows();
        Wrap();
        if (View is { } view)
            view.Panel.ClipMoved = _ => Wrap();
        isFirstTime = false;
    }
}
