namespace Zuvivi.Events;

// The ship on the board and its moves.
public sealed partial class ShipEventManager
{
    /// <summary>World units a second between two areas.</summary>
    public const float shipMoveSpeed = 1;

    private const float SailOffWay = 60;
    private const float SailOffSpeed = 1.5f;
    private const float ShortestWayWithDirection = 0.5f;
    private const float ShortestWatchedMove = 0.1f;
    private const float Arrived = 0.01f;
    private const float MoveDelay = 0.5f;
    private const float CameraSize = 6;
    private const float CameraSeconds = 2;

    private readonly Timer moveStartWaitTimer = new(0.8f);
    private Voyage? voyage;
    private bool hasMoveToEnd;
    private string shipName = "";
    private Vector2 shipMoveDir;
    private Vector3 shipOffset;

    public DrawnObject? event_ship { get; private set; }

    /// <summary>The ship's destination; zero before its first move.</summary>
    public Vector2 shipPos { get; private set; }

    private Vector2 StartPoint => shipPos == Vector2.Zero ? event_ship!.Position2D : shipPos;

    public void CreateShipIfNeed()
    {
        ShowItemTipsUnderFog();
        voyage = null;
        event_ship = DrawnObject.GetAllDrawnObjects().Find(item => item.Exists() && !item.IsIcon && item.GetTemplateName == shipName);
        if (GetEventFogAreaByLevel(PointLevelCount - 1) is null)
        {
            event_ship?.DestroyDrawnObject();
            event_ship = null;
            return;
        }
        // A ship that was saved under way sails on from there.
        shipPos = Vector2.Zero;
        if (event_ship is not null || (event_ship = DrawnObject.Create(shipName)) is null)
            return;
        var first = Enumerable.Range(0, PointLevelCount).Select(GetEventFogAreaByLevel).OfType<Component_FogArea>().First();
        event_ship.SetRootPosition(first.m_drawnObject!.Position3D + shipOffset);
        shipPos = event_ship.Position2D;
    }

    /// <summary>Begins a move to <see cref="shipPos"/>, in place of a running one.</summary>
    public void MoveEventShip(float durationTime)
    {
        if (!event_ship.Exists())
        {
            Session.Log.Error("-- Try move event ship,but event ship is null!!");
            return;
        }
        voyage = new Voyage(event_ship.Position2D, durationTime);
        if (durationTime > ShortestWatchedMove)
            EventTypeUtil.MoveCamera(event_ship.Position3D, CameraSize, CameraSeconds);
    }

    public void SetShipAnimState(bool isIdle) => event_ship.OrNone()?.Root.GetBelow<EventShipLooks>()?.SetSailing(!isIdle);

    private void ReadShipSettings(string eventName)
    {
        var direction = EventTypeUtil.Setting<List<float>>(eventName, "shipMoveDir");
        var offset = EventTypeUtil.Setting<List<float>>(eventName, "shipOffset");
        shipPos = Vector2.Zero;
        shipName = KXEventManager.GetMainSetting_String(eventName, "shipName");
        shipMoveDir = direction is [var x, var y, ..] ? new Vector2(x, y) : Vector2.UnitX;
        shipOffset = offset is [var right, var up, var back, ..] ? new Vector3(right, up, back) : Vector3.Zero;
    }

    private void SailTo(Component_FogArea? area)
    {
        if (area is null || !event_ship.Exists())
            return;
        var target = area.m_drawnObject!.Position2D + Globals.Vec2(shipOffset);
        var way = target - StartPoint;
        // More points within the same level must not end the voyage with a jump.
        if (voyage is not null && way.Length() <= Arrived)
            return;
        shipPos = target;
        if (way.Length() > ShortestWayWithDirection)
            shipMoveDir = Vector2.Normalize(way);
        MoveEventShip(way.Length() / shipMoveSpeed);
    }

    private void SailOff()
    {
        if (hasMoveToEnd || !event_ship.Exists())
            return;
        hasMoveToEnd = true;
        shipPos = StartPoint + SailOffWay * shipMoveDir;
        MoveEventShip(SailOffWay * shipMoveDir.Length() / SailOffSpeed);
    }

    private void UpdateShipMove()
    {
        if (voyage is null || !event_ship.Exists())
            return;
        if (Vector2.Distance(event_ship.Position2D, shipPos) <= Arrived)
        {
            SetShipAnimState(isIdle: true);
            voyage = null;
        }
        else if (Game.IsSimulationPaused)
        {
            voyage.IsPlaying = false;
            moveStartWaitTimer.Reset();
        }
        else if (voyage.IsPlaying)
        {
            voyage.Elapsed += Session.Clock.FrameTime;
            event_ship.SetRootPosition(new Vector3(Vector2.Lerp(voyage.From, shipPos, voyage.Part), 0));
        }
        else if (moveStartWaitTimer.IsUpdateDone(Session.Clock.FrameTime))
        {
            voyage.IsPlaying = true;
            SetShipAnimState(isIdle: false);
        }
    }

    /// <summary>One move of the ship. Unlike the engine's tweens it can be paused.</summary>
    private sealed record Voyage(Vector2 From, float Seconds)
    {
        public bool IsPlaying { get; set; }

        public float Elapsed { get; set; }

        public float Part =>
            Elapsed >= MoveDelay + Seconds ? 1
            : Elapsed <= MoveDelay ? 0
            : (Elapsed - MoveDelay) / Seconds;
    }
}
