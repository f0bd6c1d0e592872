/*
 * Takes a one-cell item through State, one case a frame in OnFrame: wait, count down, pulse, short
 * delay, heal and die. An item on dead land stays in NotStarted until HealOwnCell runs, either
 * through NeighborWasHealed or because CheckNeighbors saw fewer dead neighbours; one on living
 * land goes straight to the countdown. Tapped skips what is left of the wait. m_delayTimer serves
 * both delays, first with 10 seconds and then with 0.75, so it has to be set again between them.
 */
namespace Zuvivi.Creatures;

/// <summary>Once its own land is healed, it pulses, fully heals the four cells around it, and dies.</summary>
public sealed class Component_NeighborHealer : Component
{
    private static readonly Vector3 tiltOfPulse = new(-14, 90, 0);

    private readonly Timer m_delayTimer = new(10f);
    private readonly Timer NeighborCheckTime = new(2f);
    private bool m_initialized;
    private DrawnObject? m_drawnObject;
    /// <summary>
    /// Dead, occupied neighbours at the last check. It starts at 0, so the first check can only
    /// record a number: with 3 dead, 3 &lt; 0 is false, and a later count of 2 triggers the
    /// healing.
    /// </summary>
    private int NeighborDeadObjNum;

    public NeighborHealStateID State { get; private set; }

    public void Tapped()
    {
        // Once the pulse has begun, further taps change nothing, so the effect and the healing run
        // once.
        if (State is NeighborHealStateID.NotStarted or NeighborHealStateID.CountDownBeforeVFX)
            State = NeighborHealStateID.PlayVFX;
    }

    public void NeighborWasHealed()
    {
        if (m_drawnObject is { IsDestroyed: false, IsDying: false, Dead: true })
            HealOwnCell(m_drawnObject);
    }

    protected override void OnStarted()
    {
        m_drawnObject = Get<DrawnObject>();
        if (m_drawnObject is null or { IsIcon: true })
            Destroy();
    }

    protected override void OnFrame()
    {
        if (Game.IsSimulationPaused || m_drawnObject is not { IsDestroyed: false, IsDying: false } item)
            return;
        if (!m_initialized)
        {
            m_initialized = true;
            // A tap before the first active frame has already moved State on, and the test for
            // NotStarted keeps the countdown from overriding it.
            if (!item.Dead && State == NeighborHealStateID.NotStarted)
                State = NeighborHealStateID.CountDownBeforeVFX;
        }
        float seconds = Session.Clock.FrameTime;
        switch (State)
        {
            case NeighborHealStateID.NotStarted:
                NeighborCheckTime.Update(seconds);
                if (!NeighborCheckTime.Done)
                    break;
                CheckNeighbors(item);
                NeighborCheckTime.Reset();
                break;
            case NeighborHealStateID.CountDownBeforeVFX:
                m_delayTimer.Update(seconds);
                if (!m_delayTimer.Done)
                    break;
                State = NeighborHealStateID.PlayVFX;
                // It counts as if the player had clicked it.
                GameActionHandler.RegisterAction(GameActionTypeID.Activate, item);
                break;
            case NeighborHealStateID.PlayVFX:
                Globals.CreateFromTemplateAt("ParticleRoot_NeighborHealPulse", item.Position3D, Angles.FromDegrees(tiltOfPulse));
                AudioManager.PlayAt(AudioManager.SFX_ActivateNeighborHealerWoosh, item.Object);
                // Replaces the 10 seconds, also after a tap that left the countdown unfinished.
                m_delayTimer.Set(0.75f);
                State = NeighborHealStateID.CountDownToHeal;
                break;
            case NeighborHealStateID.CountDownToHeal:
                m_delayTimer.Update(seconds);
                if (!m_delayTimer.Done)
                    break;
                State = NeighborHealStateID.Done;
                // Read before the item is set to dying, so that the neighbours can be found even
                // if dying takes it off its cell.
                var cell = item.m_metaCell?.Anchor;
                item.TrySetToSetToDying(DeathReasonID.PurposeFulfilled);
                if (cell?.TryInfiniteHealNeighbors() == true)
                    AudioManager.PlayAt(AudioManager.SFX_ActivateNeighborHealer, item.Object);
                break;
        }
    }

    // Somebody else may have healed land beside it.
    private void CheckNeighbors(DrawnObject item)
    {
        if (item.m_metaCell is not { Area: 1, Anchor: { } cell })
            return;
        int dead = 0;
        foreach (var neighbor in (ReadOnlySpan<Cell?>)[cell.m_left, cell.m_right, cell.m_up, cell.m_down])
            if (neighbor is { Dead: true, Occupied: true })
                dead++;
        if (dead < NeighborDeadObjNum)
            HealOwnCell(item);
        NeighborDeadObjNum = dead;
    }

    private void HealOwnCell(DrawnObject item)
    {
        if (item.m_metaCell is not { } block)
            GuiManager.ErrorMessage($"Neighbor Healer had a null meta cell. {item}");
        else if (block.Area != 1)
            GuiManager.ErrorMessage($"Neighbor Healer had a meta cell with area not 1. This case is not handled yet. {item}, {block}");
        else
            block.Anchor?.TryInstantHeal();
        // The test keeps a countdown or pulse that is already running from starting again.
        if (State == NeighborHealStateID.NotStarted)
            State = NeighborHealStateID.CountDownBeforeVFX;
    }
}
