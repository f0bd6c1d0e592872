namespace Zuvivi.Tutorial;

/// <summary>A finger that slides from one cell to another, again and again.</summary>
public sealed class Component_FingerMove : Component
{
    private const float Pause = 1;

    private static readonly Vector3 tipShift = new(0.275f, -0.2f, 0);

    private readonly Timer FingerTimer = new();
    private readonly Timer WaiterTimer = new(Pause);
    private readonly Timer awayTimer = new(Pause);
    private bool fingerMoveTwoPoint;
    private DrawnObject? AimStartTarget;

    [Authored]
    public float moveTime { get; set; } = 1;

    [Authored]
    private SceneObject hand { get; set; } = null!;

    [Authored]
    private TrailEffect trailControl { get; set; } = null!;

    public int PlayTimes { get; private set; }
    public Vector3 MoveStartPosition { get; private set; }
    public Vector3 MoveEndPosition { get; private set; }

    /// <summary>The two places that it points at, without the shift of its picture.</summary>
    public (Vector3 From, Vector3 To) Move => (MoveStartPosition - tipShift, MoveEndPosition - tipShift);

    /// <summary>It has shown its move often enough. With a start item it never has.</summary>
    public bool TimesEnd => !AimStartTarget.Exists() && PlayTimes > 2;

    public void SetMoveTwoTarget(Vector3 start, Vector3 end)
    {
        (MoveStartPosition, MoveEndPosition) = (start + tipShift, end + tipShift);
        (PlayTimes, AimStartTarget, fingerMoveTwoPoint) = (0, null, true);
        BeginSlide();
    }

    /// <summary>Each slide then starts wherever the item is.</summary>
    public void SetStartTarget(DrawnObject? item) => AimStartTarget = item;

    protected override void OnFrame()
    {
        if (!fingerMoveTwoPoint || !IsInView())
            return;
        FingerTimer.Update(Session.Clock.FrameTime);
        Position = Vector3.Lerp(MoveStartPosition, MoveEndPosition, Math.Min(FingerTimer.PercentElapsed, 1));
        if (FingerTimer.Going)
            return;
        trailControl.SetEffectActive(false);
        WaiterTimer.Update(Session.Clock.FrameTime);
        if (WaiterTimer.Going)
            return;
        PlayTimes++;
        BeginSlide();
    }

    protected override void OnDisabled() => trailControl.SetEffectActive(false);

    // The finger gives way while the player holds something or reads, and comes back when the move wasn't made.
    private bool IsInView()
    {
        if (MasterObjectMover.Instance.State == ObjectMovementStateID.ObjectDragging || UIManager.HasUI || UIPanel_TomeTipDialog.IsShowing)
        {
            hand.SetActive(false);
            awayTimer.Reset();
        }
        else if (!hand.Active)
        {
            awayTimer.Update(Session.Clock.FrameTime);
            if (awayTimer.Done)
            {
                hand.SetActive(true);
                BeginSlide();
            }
        }
        return hand.Active;
    }

    private void BeginSlide()
    {
        if (AimStartTarget.OrNone()?.m_metaCell?.Anchor is { } cell)
            MoveStartPosition = cell.Position + tipShift;
        Position = MoveStartPosition;
        FingerTimer.Set(moveTime);
        WaiterTimer.Set(Pause);
        trailControl.SetEffectActive(true);
    }
}
