namespace Zuvivi.Tutorial;

/// <summary>The dark mask over the world, with its hole and the hand that shows what to do. Only presses in the hole or on lit items reach the board.</summary>
public sealed partial class Component_FingelGuide : Component
{
    private const float SlideSeconds = 1.3f;
    private const float RestSeconds = 0.6f;
    private const float AboveTarget = 0.75f;
    private const float AboveFingertip = 0.9f;
    private const float GuideSeconds = 4;

    private readonly Timer blackHideTimer = new();
    private readonly List<Collider> hits = [];
    private Vector2[] polys = [];
    private bool isPlaying;
    private bool isOneHand;
    private bool endsByTime;
    private float slideTime;

    [Authored]
    private SceneObject fingel { get; set; } = null!;

    [Authored]
    private SceneObject point1 { get; set; } = null!;

    [Authored]
    private SceneObject point2 { get; set; } = null!;

    [Authored]
    private SceneObject doubleTapArrow { get; set; } = null!;

    [Authored]
    private SceneObject handTapArrow { get; set; } = null!;

    [Authored]
    private TrailEffect trailControl { get; set; } = null!;

    [Authored]
    private HoleShade shade { get; set; } = null!;

    [Authored]
    private Collider gameColliderMask { get; set; } = null!;

    public List<DrawnObject> LitItems { get; private set; } = [];

    /// <summary>The item pointed at.</summary>
    public DrawnObject? target { get; private set; }

    /// <summary>The drag that the finger shows, in the world.</summary>
    public (Vector3 From, Vector3 To)? Move { get; private set; }

    /// <summary>Where the fingertip of the clicking hand is.</summary>
    public Vector3? ClickPoint => handTapArrow.Active ? handTapArrow.Children[0].Position : null;

    public bool WantsDoubleClick => doubleTapArrow.Active;

    /// <summary>The even-odd rule.</summary>
    public static bool IsPointInPolygon(float x, float y, Vector2[] points)
    {
        bool isInside = false;
        for (int i = 0; i < points.Length; i++)
        {
            var (a, b) = (points[i], points[(i + 1) % points.Length]);
            if (a.Y <= y != b.Y <= y && x < a.X + (b.X - a.X) * (y - a.Y) / (b.Y - a.Y))
                isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>For the opening guide's home steps.</summary>
    public void StartPlay(int guideStep, int guideSubStep, Vector2[]? polygon, DrawnObject? item)
    {
        Begin(polygon, item is null ? [] : [item], digHole: true);
        endsByTime = guideStep == GuidePlayManager.GUIDE_TOME_ESSENCE && guideSubStep == 4;
        if (guideStep == GuidePlayManager.GUIDE_BLACK_FINGELMOVE)
            Move = (point1.Position, point2.Position);
        else if (guideStep == GuidePlayManager.GUIDE_TOME_ESSENCE)
            ShowAboveTarget(doubleTapArrow, AboveTarget);
    }

    /// <summary>For a lesson.</summary>
    /// <param name="move">The drag that the finger shows.</param>
    public void StartPlay(Vector2[] polygon, List<DrawnObject> items, bool digHoleMask, (Vector3 From, Vector3 To)? move)
    {
        Begin(polygon, items, digHoleMask);
        Move = move;
    }

    /// <summary>Puts the clicking hand's fingertip on a point.</summary>
    public void PointAt(Vector3 point, bool isDouble = false)
    {
        doubleTapArrow.SetActive(isDouble);
        doubleTapArrow.Position = point with { Y = point.Y + AboveFingertip, Z = 0 };
        handTapArrow.SetActive(true);
        handTapArrow.Position = point with { Z = 0 } - handTapArrow.Children[0].LocalPosition;
    }

    /// <summary>A lit item takes the press also when a creature or a taller item stands in front of it.</summary>
    public DrawnObject? LitItemAt(Vector2 point)
    {
        hits.Clear();
        Picking.AllAt(point, hits);
        foreach (var hit in hits)
            if (hit.Get<DrawnObject>() is { } item && LitItems.Contains(item))
                return item;
        return Move is null && IsPointInPolygon(point.X, point.Y, polys) ? target.OrNone() : null;
    }

    /// <summary>The item under the pointer, if it isn't lit and can be dragged.</summary>
    public DrawnObject? ItemInTheDark()
    {
        var point = Globals.Vec2(InputManager.MouseFingerPositionWorldSpace);
        if (LitItemAt(point) is not null || IsPointInPolygon(point.X, point.Y, polys))
            return null;
        return hits.Select(static hit => hit.Get<DrawnObject>())
            .FirstOrDefault(static item => item is { Dead: false, InFog: false, Definition.Draggable: true });
    }

    /// <summary>Where the shown drag ends, when the point lies in the light of one.</summary>
    public Vector2? GoalOf(Vector2 point) => Move is var (_, to) && IsPointInPolygon(point.X, point.Y, polys) ? Globals.Vec2(to) : null;

    public void OnPlayEnd() => Object.Destroy();

    protected override void OnFrame()
    {
        if (!isPlaying)
            return;
        var point = InputManager.MouseFingerPositionWorldSpace;
        // The board reads the press later in this frame.
        bool isPressedInHole = Input.WasPointerPressed && IsPointInPolygon(point.X, point.Y, polys);
        gameColliderMask.Enabled = !isOneHand && !isPressedInHole;
        Slide();
        blackHideTimer.Update(Session.Clock.FrameTime);
        if (endsByTime && blackHideTimer.Done)
            OnPlayEnd();
    }

    protected override void OnDisabled()
    {
        if (isPlaying)
            CameraManager.Instance?.isLocked = Game.ScrollLock_SavedState;
        isPlaying = false;
    }

    private void Begin(Vector2[]? polygon, List<DrawnObject> items, bool digHole)
    {
        if (polygon is { Length: 4 })
            polys = polygon;
        shade.SetHole(digHole && polys.Length == 4 ? polys : null);
        // A press on the bright half of the soft edge is also meant for what is lit.
        polys = Array.ConvertAll(polys, corner =>
            corner + Vector2.Normalize(corner - (polys[0] + polys[2]) / 2) * (HoleShade.SoftEdge / 2)
        );
        (LitItems, target, isPlaying) = (items, items.Find(static item => item.Exists()), true);
        CameraManager.Instance?.isLocked = true;
        blackHideTimer.Set(GuideSeconds);
    }

    private void ShowAboveTarget(SceneObject pointer, float height)
    {
        if (!target.Exists())
            return;
        pointer.Position = new Vector3(target.X, target.Y + height, 0);
        pointer.SetActive(true);
    }

    // The finger gives way while the player holds something, and comes back when the move wasn't made.
    private void Slide()
    {
        fingel.SetActive(Move is not null && MasterObjectMover.Instance.State != ObjectMovementStateID.ObjectDragging);
        if (!fingel.Active || slideTime >= SlideSeconds + RestSeconds)
            slideTime = 0;
        if (Move is not var (from, to))
            return;
        fingel.Position = Vector3.Lerp(
            from,
            to,
            float.Clamp(slideTime / SlideSeconds, 0, 1) is var part ? part * part * (3 - 2 * part) : 0
        );
        if (slideTime == 0)
            trailControl.SetEffectActive(true);
        slideTime += Session.Clock.FrameTime;
    }
}
