namespace Zuvivi.Worlds;

/// <summary>The wind carries an item over the board, from the left until it is far past the right edge.</summary>
public sealed class Component_WindCarried : Component
{
    private const float k_killWhenThisFarPastBoardRatio = 0.35f;
    private const float NearestToEdge = 5;
    private const float FarthestFromEdge = 8.5f;

    [SharesLife]
    private DrawnObject? m_drawnObject;

    /// <summary>World units in a second.</summary>
    public float m_speed { get; set; }

    public static Vector2 k_WindDirection => Vector2.UnitX;

    /// <summary>In the air and not being dragged. Such an item isn't saved: the next start would put it on an occupied cell.</summary>
    public bool IsDrifting => m_drawnObject is { Idle: true, m_metaCell: null };

    public void Init(float speed) => m_speed = speed;

    protected override void OnCreated()
    {
        m_drawnObject = Get<DrawnObject>();
        if (m_drawnObject is null || Board.Instance is not { } board)
            return;
        // Left of the screen, at half its height.
        var band = GuiManager.GetWorldSpaceRectOfScreenByRatio(-0.3f, 0.45f, -0.1f, 0.75f);
        float height = m_drawnObject.LocalPosition.Y + 2 * (m_drawnObject.Renderer?.Bounds.Extents.Y ?? 0);
        float y = Globals.Random(band.Y, band.Top) - height;
        var land = board.m_bounds;
        if (Game.InAHomeArea && y < land.Min.Y)
            y = Globals.Random(land.Min.Y + NearestToEdge, land.Min.Y + FarthestFromEdge) - height;
        else if (Game.InAHomeArea && y > land.Max.Y)
            y = Globals.Random(land.Max.Y - FarthestFromEdge, land.Max.Y - NearestToEdge) - height;
        m_drawnObject.SetRootPosition(Globals.Random(band.X, band.Right), y);
    }

    protected override void OnFrame()
    {
        if (!m_drawnObject.Exists() || Game.IsSimulationPaused || Board.Instance is not { } board)
            return;
        if (m_drawnObject.m_metaCell is not null)
        {
            // The player has caught it and put it down.
            Destroy();
            return;
        }
        if (m_drawnObject.Idle)
            m_drawnObject.MoveRootPosition(k_WindDirection * (m_speed * Session.Clock.FrameTime));
        if (m_drawnObject.X > board.m_bounds.Max.X + board.m_bounds.Size.X * k_killWhenThisFarPastBoardRatio)
            m_drawnObject.DestroyDrawnObject(DeathReasonID.LifeTimedOut);
    }
}
