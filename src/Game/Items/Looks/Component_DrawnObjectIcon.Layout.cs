namespace Zuvivi.Items;

// Fits the item into the box.
public sealed partial class Component_DrawnObjectIcon
{
    private Vector2 Box =>
        Object.Get<HitArea>() is { } area ? new Vector2(area.Area.Width, area.Area.Height) : Object.Get<Widget>()?.Size ?? new Vector2(100);

    private void Init()
    {
        var item = m_drawnObject!;
        if (item._matchState != MatchStateID.Icon)
        {
            item.DestroyDrawnObject();
            m_drawnObject = null;
            return;
        }
        // A panel that shows for the first time hasn't been laid out yet.
        Object.Get<Widget>()?.TakePlace();
        var (root, anchor) = (item.m_root, item.Icon_SuperRootForAnchor!);
        foreach (var part in (ReadOnlySpan<SceneObject>)[root, anchor])
            (part.LocalPosition, part.LocalScale) = (Vector3.Zero, Vector3.One);
        m_drawnObjectBounds = Globals.GetUITotalBounds(anchor);
        if (m_drawnObjectBounds.Size.X == 0)
            return;
        var size = new Vector2(m_drawnObjectBounds.Size.X, m_drawnObjectBounds.Size.Y);
        float factor = m_scale * Math.Min(Box.X / size.X, Box.Y / size.Y);
        if (IsAdjustScaleByChainSize)
            factor *= ChainFactor(item) * ShapeFactor(size);
        root.LocalScale = new Vector3(factor, factor, 1);

        m_drawnObjectBounds = Globals.GetUITotalBounds(anchor);
        var (center, extents) = (m_drawnObjectBounds.Center, m_drawnObjectBounds.Extents);
        anchor.LocalPosition = new Vector3(-center.X, -(m_alignToBottom ? center.Y + Box.Y / 2 - extents.Y : center.Y), -center.Z);
        // Particles scale with their object, whose size has just been set. They take the item's position.
        foreach (var particles in root.GetAllBelow<ParticleSystem>(includeInactive: true))
            (particles.SortingLayer, particles.IgnoresTimeScale) = ("Default", true);
        ResetRenderQueue();
        m_started = true;
    }

    private static float ChainFactor(DrawnObject item) =>
        0.7f
        + 0.3f
            * (
                item.Definition is { ChainObj: { ChainSize: > 0 } chain } kind
                    ? Math.Clamp((float)kind.ChainPosition / chain.ChainSize, 0, 1)
                    : 1
            );

    // What is as wide as high fills its box least, so it may grow most.
    private static float ShapeFactor(Vector2 size) =>
        size.X < size.Y ? 1.2f - 0.2f * Math.Min(size.X / size.Y, 1) : 1 + 0.2f * Math.Min(size.Y / size.X, 1);
}
