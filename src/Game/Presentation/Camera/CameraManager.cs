using static Zuvivi.Presentation.CameraStateID;

namespace Zuvivi.Presentation;

/// <summary>Moves the camera over the world: by the player's input, after an item or to a position.</summary>
public sealed partial class CameraManager : Singleton<CameraManager>
{
    private const float k_SwoopDistanceRatioToCoverPer60thSecond = 0.075f;

    private Camera? m_camera;
    private DrawnObject? m_target;
    private Vector3 m_focusPoint;
    private Vector2 m_centerOffset;
    private float _swoopSpeed = k_SwoopDistanceRatioToCoverPer60thSecond;
    private Action? _onCameraTransitionComplete;

    /// <summary>The world's camera.</summary>
    public static Camera? Camera => Instance?.m_camera.OrNone() ?? Engine.Camera.Main;

    /// <summary>What may be shaken without holding the camera up.</summary>
    public static Component_ShakeWatcher? ShakeHandler => Instance?.m_shakeHandler.OrNone();

    /// <summary>The camera for effects over the interface.</summary>
    public static Camera? UIVFX_Camera => UIManager.Instance?.CommonUI_Camera;

    /// <summary>The camp is entered with rewards of a level.</summary>
    public static bool isFirstComeToHomeHaveAward
    {
        get => Session.Of<HomeFlag>().HasRewards;
        set => Session.Of<HomeFlag>().HasRewards = value;
    }

    [Authored]
    public Component_ShakeWatcher? m_shakeHandler { get; set; }

    /// <summary>Keeps the height of the outline's middle.</summary>
    [Authored]
    public bool LockedToHorizontal { get; set; }

    /// <summary>Corners, in the world, of what may be seen; none for a plain box.</summary>
    [Authored]
    public List<Vector2> poly { get; set; } = [];

    public CameraStateID State { get; private set; }

    public bool CameraBeingDragged => State == Drag;

    public bool CameraInPreDragBuffer => State == PreDragBuffer;

    public float StartingZoom { get; private set; } = 1;

    public Vector2 Position2D => Globals.Vec2(Position);

    public float X => Position.X;

    public float Y => Position.Y;

    public float Z => Position.Z;

    /// <summary>Half the height of what is seen.</summary>
    public float Zoom
    {
        get => m_camera.OrNone()?.Size ?? 0;
        set
        {
            if (m_camera.OrNone() is { } camera)
                camera.Size = value;
        }
    }

    internal (Vector2 Place, float Zoom) CurrentView => (Position2D, Zoom);

    internal OwnView OwnView => field ??= new OwnView(this);

    /// <summary>A film or lesson has the view, or still has to give it back.</summary>
    internal static bool IsAway => Instance is { OwnView.Left: not null };

    public float OrthographicSize
    {
        get => Zoom;
        set => Zoom = value;
    }

    public float ZoomCounteractionScale => Zoom / StartingZoom;

    public static Vector2 ScreenSizeInWorldCoords => Camera?.View is { } view ? new Vector2(view.Width, view.Height) : Vector2.Zero;

    public static Vector2 ScreenCenterWorldCoords => Camera is { } camera ? Globals.Vec2(camera.Position) : Vector2.Zero;

    public static float ScreenWidthHeightFactorInWorldCoords => ScreenSizeInWorldCoords is var size ? (size.X + size.Y) * 0.5f : 0;

    public float HorizontalLockYPos => LockedToHorizontal && poly.Count > 0 ? PolygonMidHeight(X) : Y;

    /// <summary>Blurs the world behind panels, if the camera can.</summary>
    public static void SetGaussianBlur(bool on) => Camera?.Get<GaussianBlurEffect>()?.SetBlurValue(on);

    public void SetFollowTarget(DrawnObject? item, bool glide)
    {
        if (isLocked || !item.Exists())
            return;
        m_target = item;
        m_centerOffset = default;
        State = glide ? GlideToFollowTarget : Follow;
    }

    public void ClearFollowTarget()
    {
        m_target = null;
        if (State is GlideToFollowTarget or Follow)
            State = Idle;
        m_centerOffset = default;
    }

    public void CenterOn(DrawnObject? item)
    {
        if (!item.Exists())
            return;
        m_target = item;
        m_centerOffset = default;
        State = JumpToObject;
    }

    public void CenterAt(float x, float y, Action? onComplete = null)
    {
        _onCameraTransitionComplete = onComplete;
        m_focusPoint = new Vector3(x, LockedToHorizontal ? HorizontalLockYPos : y, Z);
        m_centerOffset = default;
        State = JumpToPosition;
    }

    public void SwoopTo(float x, float y, Action? onComplete, float speed)
    {
        _onCameraTransitionComplete = onComplete;
        SwoopTo(x, y);
        _swoopSpeed = speed;
    }

    public void SwoopTo(float x, float y) => SwoopTo(x, y, 0, 0, 0, 0);

    /// <summary>Glides until the place is in the middle of what these margins, in pixels, leave of the screen.</summary>
    public void SwoopTo(float x, float y, int left, int right, int bottom, int top)
    {
        if (LockedToHorizontal)
            (y, bottom, top) = (HorizontalLockYPos, 0, 0);
        SetCameraCenterOffset(left, right, bottom, top);
        if (poly.Count > 0)
            y = PolygonMidHeight(x + m_centerOffset.X);
        m_focusPoint = new Vector3(x, y, Z);
        State = GlideToPosition;
    }

    public void SetCameraCenterOffset(int left, int right, int bottom, int top)
    {
        var areaCenter = new Vector2(left + (right + Screen.Width - left) / 2, bottom + (top + Screen.Height - bottom) / 2);
        var center = new Vector2(Screen.Width, Screen.Height) * 0.5f;
        m_centerOffset = m_camera.OrNone() is { } camera
            ? Globals.Vec2(camera.ScreenToWorld(center) - camera.ScreenToWorld(areaCenter))
            : default;
        if (LockedToHorizontal)
            m_centerOffset.Y = 0;
    }

    /// <summary>Whether a place lies within this part of the view, around its middle.</summary>
    public bool Shows(Vector2 place, float part) =>
        m_camera.OrNone() is { View: var view }
        && MathF.Abs(place.X - X) < view.Width / 2 * part
        && MathF.Abs(place.Y - Y) < view.Height / 2 * part;

    public void MoveTo(Vector3 position, float time)
    {
        Change("Camera X", X, position.X, time, x => Position = Position with { X = x });
        Change("Camera Y", Y, position.Y, time, y => Position = Position with { Y = y });
    }

    /// <summary>Shows this at once, and ends whatever moves the view.</summary>
    public void JumpTo(Vector2 place, float zoom)
    {
        foreach (string move in (ReadOnlySpan<string>)["Camera X", "Camera Y", "Camera Size"])
            Tweener.Stop(Object, move);
        ClearFollowTarget();
        State = Idle;
        MoveTo(place);
        Zoom = zoom;
    }

    public void CameraView(float size, float time) => Change("Camera Size", Zoom, size, time, value => Zoom = value);

    /// <summary>Closes what lies over the world, and shows an item close up.</summary>
    public void TryFocusOn(DrawnObject? item)
    {
        if (!item.Exists())
            return;
        UIManager.Instance?.CloseAllUI(progressCB: true);
        CameraView(3, 0.4f);
        MoveTo(new Vector3(item.X, item.Y, Z), 0.4f);
    }

    public void ReleaseForTutor() => State = Idle;

    protected override void OnCreated()
    {
        m_camera = Get<Camera>();
        if (m_camera is null)
            MyDebug.LogErrorSp("CameraManager needs a Camera component set on it.", true);
        else
            StartingZoom = m_camera.Size;
    }

    private void Change(string name, float from, float to, float time, Action<float> set)
    {
        Tweener.Stop(Object, name);
        Tweener.Run(
            new TweenPlan
            {
                Target = Object,
                Name = name,
                Kind = TweenKind.Value,
                From = from,
                To = new Vector3(to, 0, 0),
                Time = time,
                OnUpdate = set,
            }
        );
    }

    // Halfway between the outline's lowest and highest edge at this place.
    private float PolygonMidHeight(float x)
    {
        float low = float.MaxValue;
        float high = float.MinValue;
        for (int i = 0; i < poly.Count; i++)
        {
            var (a, b) = (poly[i], poly[(i + 1) % poly.Count]);
            if (x <= Math.Min(a.X, b.X) || x >= Math.Max(a.X, b.X))
                continue;
            float y = a.Y + (b.Y - a.Y) * (x - a.X) / (b.X - a.X);
            (low, high) = (Math.Min(low, y), Math.Max(high, y));
        }
        return low <= high ? (low + high) * 0.5f : bounds.Center.Y;
    }

    private sealed class HomeFlag
    {
        public bool HasRewards;
    }
}
