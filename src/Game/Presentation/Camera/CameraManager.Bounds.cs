using static Zuvivi.Presentation.CameraStateID;

namespace Zuvivi.Presentation;

// Zoom, bounds and shake, applied after every move.
public sealed partial class CameraManager
{
    private const float k_zoomMultiplier = 0.12f;
    private const float k_outOfBoundsSpringFactor = 0.33f;
    private const float k_edgeScrollZone = 0.075f;
    private const float k_edgeScrollMaxSpeed = 0.55f;

    // Whoever takes something from the edge, or puts it down there, doesn't want the view to slip away.
    private const float SecondsUntilEdgeScrolls = 0.35f;
    private float secondsAtEdge;
    private Vector2? takenFrom;
    private const float RestingDepth = -10;

    [Authored]
    public float zoomMin { get; set; } = 1;

    [Authored]
    public float zoomMax { get; set; } = 12;

    /// <summary>Where the middle of the view may be.</summary>
    [Authored]
    public Bounds bounds { get; set; }

    /// <summary>The player has locked the view.</summary>
    public bool isLocked { get; set; }

    /// <summary>What a level sets for its play. The limits also hold for a view that a lesson or another kind of level has left behind.</summary>
    public void SetUpForLevel(float zoomMin, float zoomMax, bool isLocked)
    {
        (this.zoomMin, this.zoomMax, this.isLocked) = (zoomMin, zoomMax, isLocked);
        Zoom = Math.Clamp(Zoom, zoomMin, zoomMax);
    }

    public void CheckForZoom()
    {
        if (InputManager.ZoomUnits == 0)
        {
            InputManager.ZoomSkipped();
            return;
        }
        InputManager.PreZoom();
        Zoom = CalculateOrthoSize();
        InputManager.PostZoom();
    }

    public float CalculateOrthoSize()
    {
        float size = Zoom - InputManager.ZoomUnits * 10 * Zoom * k_zoomMultiplier;
        return size < zoomMin ? zoomMin : Math.Min(size, zoomMax);
    }

    /// <summary>Springs back by a third of the way when the view has left its box.</summary>
    public void StayInBounds()
    {
        var (low, high) = (bounds.Min, bounds.Max);
        bool isInside = IsInBounds(Position2D);
        if (isInside && (Game.GameState != GameStateID.WorldMap || State == GlideToPosition))
            return;
        float dx = Math.Clamp(X, low.X, high.X) - X;
        float dy = (poly.Count > 0 ? PolygonMidHeight(X) : Math.Clamp(Y, low.Y, high.Y)) - Y;
        Position = new Vector3(X + dx * k_outOfBoundsSpringFactor, Y + dy * k_outOfBoundsSpringFactor, RestingDepth);
        if (LockedToHorizontal)
            Position = Position with { Y = HorizontalLockYPos };
        if (State < GlideToFollowTarget || !isInside && LeadsInside)
            return;
        State = Idle;
        m_centerOffset = default;
        // It gets no closer to its target, and the arrival callback would never run.
        TellArrival();
    }

    // A view at rest at the edge is a hair outside, and must be able to leave it. What an item in flight aims at is on the land.
    private bool LeadsInside =>
        State switch
        {
            GlideToFollowTarget or Follow => m_target.OrNone() is { } item
                && (item.MatchState == MatchStateID.SwoopingToCell || IsInBounds(Globals.Vec2(item.DrawnCenter) + m_centerOffset)),
            GlideToPosition => IsInBounds(Globals.Vec2(m_focusPoint) + m_centerOffset),
            _ => false,
        };

    /// <summary>An item that is held at the edge of the screen takes the view along.</summary>
    public void CheckForEdgeScrolling()
    {
        if (isLocked || !MasterObjectMover.IsDraggingObject())
        {
            (secondsAtEdge, takenFrom) = (0, null);
            return;
        }
        var reach = new Vector2(Reach(InputManager.MouseFingerXPercent), Reach(InputManager.MouseFingerYPercent));
        // What was picked up at the edge is on its way into the view.
        var from = takenFrom ?? reach;
        takenFrom = from = new Vector2(IsOnItsWay(reach.X, from.X) ? from.X : 0, IsOnItsWay(reach.Y, from.Y) ? from.Y : 0);
        reach = new Vector2(from.X == 0 ? reach.X : 0, from.Y == 0 ? reach.Y : 0);
        secondsAtEdge = reach == Vector2.Zero ? 0 : secondsAtEdge + Session.Clock.FrameTime;
        if (secondsAtEdge < SecondsUntilEdgeScrolls)
            return;
        var pixels = reach * (Session.Clock.FrameTime * k_edgeScrollMaxSpeed * Screen.Width);
        DisplaceCamera(new Vector2(ScreenLengthToWorldLength(pixels.X), ScreenLengthToWorldLength(pixels.Y)));

        static bool IsOnItsWay(float reach, float from) => reach != 0 && MathF.Abs(reach) <= MathF.Abs(from);

        // -1 and 1 at the very edges, 0 outside their zones.
        static float Reach(float part) =>
            Math.Clamp(
                part < k_edgeScrollZone ? (part - k_edgeScrollZone) / k_edgeScrollZone
                    : part > 1 - k_edgeScrollZone ? (part - (1 - k_edgeScrollZone)) / k_edgeScrollZone
                    : 0,
                -1,
                1
            );
    }

    public float ScreenLengthToWorldLength(float pixels) => pixels / Screen.Height * Zoom * 2;

    public void ApplyCameraShake()
    {
        if (m_shakeHandler.OrNone() is { } shaken)
            Position += new Vector3(shaken.ShakeAmountThisFrame, 0);
    }

    public SaveData_Camera GetSaveDataObject() =>
        OwnView.Left is { } own
            ? new() { m_position = new Vector3(own.Place, Z), m_orthographicSize = own.Zoom }
            : new() { m_position = Position, m_orthographicSize = Zoom };

    public void InitFromSaveData(SaveData_Camera? record)
    {
        if (record is null)
            return;
        Position = record.m_position;
        Zoom = Math.Max(record.m_orthographicSize, 1);
    }

    private bool IsInBounds(Vector2 place) =>
        place.X >= bounds.Min.X && place.X <= bounds.Max.X && place.Y >= bounds.Min.Y && place.Y <= bounds.Max.Y;
}
