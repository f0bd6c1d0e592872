namespace Zuvivi.Ui;

/// <summary>Clips the live items in a scroll view to the widget that frames it.</summary>
public sealed class UIScrollViewEffectClip : Component
{
    private readonly List<ClipArea> clipped = [];

    [Authored]
    public SceneObject? scrollViewTran { get; set; }

    /// <summary>Frames what may be seen.</summary>
    [Authored]
    public Widget? areaWidget { get; set; }

    public void AddToSpriteRenderStack(SceneObject? tran)
    {
        if (!tran.Exists())
            return;
        var area = tran.GetOrAdd<ClipArea>();
        if (!clipped.Contains(area))
            clipped.Add(area);
        Refresh();
    }

    public void ClearAll() => clipped.Clear();

    public void RefreshAllSpriteRenderStack()
    {
        ClearAll();
        AddToSpriteRenderStack(scrollViewTran);
    }

    protected override void OnStarted() => AddToSpriteRenderStack(scrollViewTran);

    protected override void OnLateFrame() => Refresh();

    private void Refresh()
    {
        if (!areaWidget.Exists())
            return;
        Span<Vector3> corners = stackalloc Vector3[4];
        areaWidget.GetWorldCorners(corners);
        for (int i = clipped.Count - 1; i >= 0; i--)
        {
            var clip = clipped[i];
            if (!clip.Exists())
            {
                clipped.RemoveAt(i);
                continue;
            }
            Vector3 low = clip.Object.PointToLocal(corners[0]);
            Vector3 high = clip.Object.PointToLocal(corners[2]);
            var (offset, size) = (new Vector2(low.X + high.X, low.Y + high.Y) / 2, new Vector2(high.X - low.X, high.Y - low.Y));
            if (clip.Offset != offset || clip.Size != size)
                (clip.Offset, clip.Size) = (offset, size);
        }
    }
}
