/*
 * Turns the last few hand movements into a short glide after release. OnDrag stops a running glide
 * and stores each displacement; DragReleased averages the stored ones into a velocity and restarts
 * the timer. OnFrame then adds that velocity to the item's position and shrinks it, until it is
 * too small to matter or Glide meets the edge of the board's wide bounds.
 */
namespace Zuvivi.Items;

/// <summary>Lets an item glide on when a drag ends.</summary>
public sealed class Component_DragMomentum : Component
{
    private const float k_residualVelocityDieoff = 0.9f;
    private const int k_dragDisplacementHistorySize = 3;
    private const float k_residualVelocityMagnitudeTolerance = 0.0025f;

    // However quick the hand was, the item comes to rest within a cell of where it was let go.
    private const float LargestVelocity = 0.1f;

    private readonly Timer m_residualDragTime = new(2);
    private readonly Queue<Vector2> m_dragDisplacementHistory = new();
    private Vector2 m_residualVelocity;
    private DrawnObject? m_drawnObject;

    public bool MomentumActive { get; private set; }

    public void OnDrag(Vector2 way)
    {
        m_drawnObject = Get<DrawnObject>();
        SetMomentumActive(false);
        m_dragDisplacementHistory.Enqueue(way);
        if (m_dragDisplacementHistory.Count > k_dragDisplacementHistorySize)
            m_dragDisplacementHistory.Dequeue();
    }

    public void DragReleased()
    {
        SetMomentumActive(true);
        m_residualDragTime.Reset();
        m_residualVelocity = default;
        // Dividing by the current count keeps the average right for fewer than three moves. With
        // none, the velocity stays zero and the first frame ends the glide.
        foreach (var step in m_dragDisplacementHistory)
            m_residualVelocity += step / m_dragDisplacementHistory.Count;
        // Only the length is cut, not the direction: a velocity of length 0.4 is multiplied by 0.1
        // / 0.4 = 0.25.
        if (m_residualVelocity.Length() is > LargestVelocity and var speed)
            m_residualVelocity *= LargestVelocity / speed;
    }

    public void SetMomentumActive(bool on)
    {
        MomentumActive = on;
        // With the optimisation on, the component is enabled only during a glide; otherwise the
        // check in OnFrame alone keeps it still.
        if (TolmiraAppConfig.UPDATE_OPTIMISATION_ENABLED)
            Enabled = on;
    }

    protected override void OnStarted()
    {
        m_drawnObject = Get<DrawnObject>();
        if (m_drawnObject is not null)
            return;
        GuiManager.ErrorMessage(
            "Component_DragMomentum must be added to an object that has a DrawnObject component. Can't find one on " + Object.Name
        );
        Destroy();
    }

    protected override void OnFrame()
    {
        if (!MomentumActive || m_drawnObject.OrNone() is not { } item)
            return;
        // The velocity is a distance per frame. Even if the timer took nothing off, the factor 0.9
        // would keep the whole glide under 0.1 * 0.9 / (1 - 0.9) = 0.9.
        m_residualVelocity *= m_residualDragTime.PercentLeft * k_residualVelocityDieoff;
        Glide(item, item.Position2D + m_residualVelocity);
        m_residualDragTime.Update(Session.Clock.FrameTime);
        if (m_residualVelocity.Length() <= k_residualVelocityMagnitudeTolerance)
            SetMomentumActive(false);
    }

    private void Glide(DrawnObject item, Vector2 target)
    {
        // Without a board the comparison with false also succeeds, so the item moves unchecked.
        if (
            item.Definition is { CanDropFarOutOfBounds: true }
            || Board.Instance?.InWideBounds_WorldSpace(new Vector3(target, item.Z)) != false
        )
        {
            item.SetRootPosition(target);
            return;
        }
        // The item stays at its last allowed position, and the old moves are dropped so that they
        // can't count in the next release.
        SetMomentumActive(false);
        m_dragDisplacementHistory.Clear();
    }
}
