/*
 * Tells where an item is, how large it is drawn and how deep it lies, and moves it. The root's
 * position is the place on the board; motions write the local position of
 * m_localPositionAnimTarget, which is read back as Shift and added to get the drawn point. Sizes
 * come from the renderer's bounds. SetRootPosition takes Z as given, or keeps the present one, so
 * after a change of Y the depth is only right again once UpdateZ has run. The Restore methods go
 * back to the stored original pose and resting scale.
 */
namespace Zuvivi.Items;

// Where an item is and how it is drawn: its root has the place on the board, motions shift what stands below it.
public partial class DrawnObject
{
    /// <summary>
    /// Below this length Direction returns zero, so an item already at its goal gets a zero step
    /// instead of a division by zero.
    /// </summary>
    private const float NoWay = 0.00001f;

    private Renderer? m_renderer;
    /// <summary>
    /// When present it takes the sorting layer in place of the single renderer.
    /// </summary>
    private SortGroup? sortGroup;

    [SharesLife]
    public Component_BaseAnimTween? m_baseAnimComponent;
    /// <summary>
    /// While set, UpdateZ recomputes the depth even for an item that is idle or hasn't moved.
    /// </summary>
    public bool ForceUpdateZ;

    /// <summary>The scale that it returns to after each motion.</summary>
    public Vector3 m_restingScale { get; protected set; } = Vector3.One;

    public Vector3 m_originalPosition { get; protected set; }

    public Quaternion m_originalRotation { get; protected set; } = Quaternion.Identity;

    public Vector3 m_originalScale { get; protected set; } = Vector3.One;

    public float m_originalHeightOffsetToTop { get; protected set; }

    public string m_originalSortingLayerID { get; protected set; } = "";

    public string defaultSortLayerId { get; protected set; } = "";

    public Vector3 defaultScale { get; protected set; } = Vector3.One;

    public ShadowCompanion? shadow { get; private set; }

    public SceneObject Root => m_root;

    public SceneObject? LocalPositionAnimTarget => m_localPositionAnimTarget;

    public Component_BaseAnimTween? BaseAnimComponent => m_baseAnimComponent;

    /// <summary>Its own renderer, or else the first below it.</summary>
    public Renderer? Renderer => m_renderer.Exists() ? m_renderer : m_renderer = Object.GetBelow<Renderer>(includeInactive: true);

    /// <summary>
    /// Reads 0 once the root is gone, as do Y and Z, so callers needn't check but can't tell this
    /// from a real 0.
    /// </summary>
    public float X => m_root.OrNone()?.Position.X ?? 0;

    public float Y => m_root.OrNone()?.Position.Y ?? 0;

    public float Z => m_root.OrNone()?.Position.Z ?? 0;

    public Vector2 Position2D => new(X, Y);

    public Vector3 Position3D => m_root.OrNone()?.Position ?? default;

    public float DrawnX => X + Shift.X;

    public float DrawnY => Y + Shift.Y;

    public Vector2 DrawnObjectPosition2D => Position2D + Globals.Vec2(Shift);

    public Vector3 DrawnObjectPosition => new(DrawnObjectPosition2D, Z);

    // Pictures stand on their root, so their height counts from where they are drawn.
    public Vector3 PositionTopCenter => new(DrawnX, Drawn.Max.Y, Z);

    public Vector3 DrawnCenter => Drawn.Center;

    public float Width => Drawn.Size.X;

    public float Height => Drawn.Size.Y;

    public float HalfWidth => Drawn.Extents.X;

    public float HalfHeight => Drawn.Extents.Y;

    /// <summary>
    /// How far motions have carried the picture from the root; zero without an animation target.
    /// </summary>
    private Vector3 Shift => m_localPositionAnimTarget.OrNone()?.LocalPosition ?? default;

    /// <summary>
    /// Without a renderer this is an empty box at the drawn point, so Width and Height are 0 and
    /// DrawnCenter still gives a usable place.
    /// </summary>
    private Bounds Drawn => Renderer?.Bounds ?? new Bounds(DrawnObjectPosition, default);

    public void SetSortLayer(string layer)
    {
        if (sortGroup.Exists())
            sortGroup.SortingLayer = layer;
        else if (Renderer is { } renderer)
            renderer.SortingLayer = layer;
    }

    public void SetDefaultSortLayer() => SetSortLayer(defaultSortLayerId);

    /// <summary>Recomputes its depth after a possible move.</summary>
    public void UpdateZ(bool force)
    {
        if (IsFogArea || !m_root.Exists())
            return;
        var place = m_root.Position;
        // Skips items that stand where they stood at LastPosition, and idle ones that are neither
        // selected nor beings. Whoever moves an idle item must therefore pass force. LastPosition
        // is only read here.
        if (
            !force
            && !ForceUpdateZ
            && (place.X == LastPosition.X && place.Y == LastPosition.Y || _matchState == MatchStateID.Idle && !m_selected && !IsABeing)
        )
            return;
        // Only Z changes. The root is written directly, without passing through SetRootPosition.
        m_root.Position = place with { Z = GetProperZDepth() };
    }

    /// <summary>What stands lower on the board is drawn in front.</summary>
    public float GetProperZDepth()
    {
        if (!m_root.Exists())
            return 0;
        // Loot keeps the depth it was given, whatever its Y.
        if (IsLoot)
            return Z;
        // A carried item takes the carrier's Y as its depth, because its own Y is that of the
        // place where it is held. The search begins at the parent, so that the item doesn't find
        // itself.
        if (_matchState == MatchStateID.BeingCarried && m_root.Parent?.GetAbove<DrawnObject>() is { } carrier)
            return carrier.Y;
        // A larger Z lies further back. At Y 3 with a ZPush of 0.5 the depth is 3.5, behind an
        // item at 3.2.
        return Y + (Definition?.ZPush ?? 0);
    }

    /// <summary>
    /// Forced, because an item that has become idle by the end of the tween would otherwise be
    /// skipped.
    /// </summary>
    public void Tween_MoveTo_Root_OnCompleteCallback() => UpdateZ(force: true);

    public void SetRootPosition(float x, float y) => SetRootPosition(x, y, Z);

    public void SetRootPosition(Vector2 point) => SetRootPosition(point.X, point.Y);

    public void SetRootPosition(float x, float y, float z) => SetRootPosition(new Vector3(x, y, z));

    public void SetRootPosition(Vector3 point)
    {
        // The check for infinity and NaN sits here because the other world setters pass through,
        // so a bad division elsewhere is caught before it reaches the root.
        if (m_root.Exists())
            m_root.Position = Globals.InfinityAndNaNCheck(point);
    }

    /// <summary>
    /// Keeps the local depth. The root must exist, for it is read without a check.
    /// </summary>
    public void SetLocalRootPosition(Vector2 point) => SetLocalRootPosition(point.X, point.Y, m_root.LocalPosition.Z);

    public void SetLocalRootPosition(float x, float y, float z) => m_root.LocalPosition = new Vector3(x, y, z);

    public void SetLocalPosition(float x, float y) => SetLocalPosition(x, y, Z);

    /// <summary>
    /// Shifts only the picture; X, Y and the place on the board stay as they are.
    /// </summary>
    public void SetLocalPosition(float x, float y, float z)
    {
        if (m_localPositionAnimTarget.Exists())
            m_localPositionAnimTarget.LocalPosition = new Vector3(x, y, z);
    }

    /// <summary>Moves the item so that what is drawn lies on a point.</summary>
    public void SetDrawnPosition(Vector2 point) => SetRootPosition(point - Globals.Vec2(Shift));

    /// <summary>
    /// Starts from the root and not from the drawn point, so a running motion doesn't add to the
    /// move.
    /// </summary>
    public void MoveRootPosition(Vector2 delta) => SetRootPosition(Position2D + delta);

    public void MoveRootPositionAtSpeedInDirection(Vector2 direction, float speed) =>
        MoveRootPosition(Direction(direction) * (Session.Clock.FrameTime * speed));

    /// <summary>
    /// The distance gives only the direction; the length of the step comes from speed and frame
    /// time.
    /// </summary>
    public void MoveRootTowardAtSpeed(Vector2 point, float speed) => MoveRootPositionAtSpeedInDirection(point - Position2D, speed);

    /// <summary>Moves a fraction of the distance, limited to a maximum speed.</summary>
    public void MoveRootToward_WithRubberBand(Vector2 point, float ratio, float maxSpeed)
    {
        // For a way of 8 and a ratio of 0.25 the step is 2. If longest is 0.5, it is multiplied by
        // 0.5 / 2 and keeps its direction. A step of zero is never longer, so length isn't divided
        // by then.
        var step = (point - Position2D) * ratio;
        float longest = maxSpeed * Session.Clock.FrameTime;
        float length = step.Length();
        MoveRootPosition(length > longest ? step * (longest / length) : step);
    }

    /// <summary>What lies off the grid and off the board comes back to it.</summary>
    public void MoveOffGridObjInBoundsIfNeeded()
    {
        // Items that need a cell are placed by their cell and are left alone here, as is
        // everything while there is no board.
        if (RequiresCellPlacement || Board.Instance is not { } board || board.m_bounds.Contains(new Vector3(Position2D, 0)))
            return;
        var (low, high) = (board.m_bounds.Min, board.m_bounds.Max);
        // Picks a random point within the bounds, not the nearest edge, and keeps Z.
        SetRootPosition(Globals.Random(low.X, high.X), Globals.Random(low.Y, high.Y));
    }

    public void SetLocalScaleToXOnLargestSide(float size) => Globals.SetLocalScaleToXOnLargestSide(Object, size);

    public void RestoreLocalPositionScaleRotation()
    {
        RestoreLocalScale();
        RestoreLocalRotation();
        // The target is checked because it may be missing; scale and rotation are set on Object
        // without a check.
        if (m_localPositionAnimTarget.Exists())
            m_localPositionAnimTarget.LocalPosition = m_originalPosition;
    }

    public void RestoreLocalRotation() => Object.LocalRotation = m_originalRotation;

    public void RestoreLocalScale() => Object.LocalScale = m_restingScale;

    /// <summary>
    /// Changes only the stored value; it shows once RestoreLocalScale or a motion applies it.
    /// Factors multiply: 2 and then 0.5 leave the scale as it was.
    /// </summary>
    public void ScaleRestingScale(float factor) => m_restingScale *= factor;

    public bool Intersects(DrawnObject other) => Drawn.Intersects(other.Drawn);

    /// <summary>
    /// A way of (3, 4) has length 5 and gives (0.6, 0.8).
    /// </summary>
    internal static Vector2 Direction(Vector2 way) => way.Length() is var length && length < NoWay ? default : way / length;
}
