namespace Zuvivi.Presentation;

public enum ParallaxTypeID
{
    /// <summary>Moves with the camera, so that it seems far.</summary>
    Background = 0,

    /// <summary>Moves against it, so that it seems near.</summary>
    Foreground = 1,
}

/// <summary>A layer that moves with the camera for depth. Its pieces can follow each other without end.</summary>
public sealed class ParallaxLayer : Component
{
    private const float k_wrapBuffer = 12;

    private Vector3 m_startingLocalPosition;
    private UberBounds? m_bounds;

    /// <summary>With the camera there, the layer stands where it was put.</summary>
    [Authored]
    public SceneObject? m_cameraOriginPoint { get; set; }

    [Authored]
    public ParallaxTypeID m_parallaxType { get; set; }

    [Authored]
    public float m_movementFactor { get; set; }

    [Authored]
    public bool m_lockX { get; set; }

    [Authored]
    public bool m_lockY { get; set; }

    [Authored]
    public bool m_wrapX { get; set; }

    [Authored]
    public bool m_wrapY { get; set; }

    [Authored]
    public bool m_limitWrappingToRegionX { get; set; }

    [Authored]
    public float m_wrapLimitLeft { get; set; }

    [Authored]
    public float m_wrapLimitRight { get; set; }

    [Authored]
    public bool m_limitWrappingToRegionY { get; set; }

    [Authored]
    public float m_wrapLimitBottom { get; set; }

    [Authored]
    public float m_wrapLimitTop { get; set; }

    protected override void OnStarted()
    {
        if (!m_cameraOriginPoint.Exists())
        {
            GuiManager.ErrorMessage($"Parallax Layer's Origin Point is not set. ({Object.Name})");
            Destroy();
            return;
        }
        m_startingLocalPosition = LocalPosition;
        if (!m_wrapX && !m_wrapY || Object.Children.Count == 0)
            return;
        Vector2 low = new(float.MaxValue);
        Vector2 high = new(float.MinValue);
        foreach (var piece in Object.Children)
            (low, high) = (Vector2.Min(low, Globals.Vec2(piece.Position)), Vector2.Max(high, Globals.Vec2(piece.Position)));
        const float room = k_wrapBuffer / 2;
        m_bounds = new UberBounds(low.X - room, high.X + room, low.Y - room, high.Y + room);
    }

    protected override void OnLateFrame()
    {
        if (Camera.Main is not { } camera || !m_cameraOriginPoint.Exists())
            return;
        var way =
            Globals.Vec2(camera.Position - m_cameraOriginPoint.Position)
            * (m_parallaxType == ParallaxTypeID.Foreground ? -m_movementFactor : m_movementFactor);
        LocalPosition = m_startingLocalPosition + new Vector3(m_lockX ? 0 : way.X, m_lockY ? 0 : way.Y, 0);
        if (m_bounds is not { } window)
            return;
        window.CenterOn(camera.Position.X, camera.Position.Y);
        foreach (var piece in Object.Children)
        {
            var at = piece.Position;
            float dx = !m_wrapX ? 0 : Jump(at.X, window.Left, window.Right, m_limitWrappingToRegionX, m_wrapLimitLeft, m_wrapLimitRight);
            float dy = !m_wrapY ? 0 : Jump(at.Y, window.Bottom, window.Top, m_limitWrappingToRegionY, m_wrapLimitBottom, m_wrapLimitTop);
            if (dx != 0 || dy != 0)
                piece.LocalPosition += new Vector3(dx, dy, 0);
        }
    }

    // Whole windows, so that the pieces keep their distances. The far edge has to lie in the region.
    private static float Jump(float at, float low, float high, bool isLimited, float limitLow, float limitHigh)
    {
        float size = high - low;
        if (at < low && (!isLimited || high >= limitLow && high <= limitHigh))
            return ((int)((low - at) / size) + 1) * size;
        if (at > high && (!isLimited || low >= limitLow && low <= limitHigh))
            return -((int)((at - high) / size) + 1) * size;
        return 0;
    }
}
