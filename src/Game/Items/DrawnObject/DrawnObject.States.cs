using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// The item's state machine. Idle items sleep: they cost nothing until their state changes.
public partial class DrawnObject
{
    private bool m_didFirstIdleUpdate;
    private Vector3 LastPosition;

    public MatchStateID MatchState => _matchState;

    public MatchStateID State => _matchState;

    /// <summary>The one way to change the state. It wakes the item.</summary>
    public void SetMatchState(MatchStateID state)
    {
        exchange?.End();
        exchange = null;
        Merge = null;
        _matchState = state;
        WakeUp();
    }

    public virtual void WakeUp() => Enabled = true;

    public virtual void Sleep()
    {
        if (TolmiraAppConfig.UPDATE_OPTIMISATION_ENABLED)
            Enabled = false;
    }

    protected override void OnFrame()
    {
        if (Game.Instance is not null && Game.CurrentLevel is null || Game.IsSimulationPaused)
            return;
        if (StaysInside())
            return;
        switch (_matchState)
        {
            case MatchStateID.Idle:
                Update_FirstIdle();
                break;
            case SwoopingToCell:
                Update_SwoopToCell();
                break;
            case SwoopingToOffGridLocation:
                Update_SwoopToOffGridLocation();
                break;
            case PostSwoopStillSelected or Icon:
                if (!HasActiveTimers())
                    Sleep();
                break;
            case Matching:
                Merge?.Step(this);
                break;
            case FlyingToUI:
                Update_FlyingToUI();
                break;
            case Dying:
                UpdateDying();
                break;
            case ExChange:
                exchange?.Step();
                break;
            case FlyingToWorld:
                Update_FlyingToWorld();
                break;
        }
        if (_matchState is not (Icon or DrawOnly or Death))
            UpdateLifetimeAndTimers();
    }

    protected override void OnLateFrame()
    {
        if (_matchState is Icon or DrawOnly || !m_root.Exists())
            return;
        UpdateZ(force: false);
        LastPosition = m_root.Position;
    }

    public void Update_FirstIdle()
    {
        if (!m_didFirstIdleUpdate)
        {
            m_didFirstIdleUpdate = true;
            UpdateZ(force: true);
            TryChainReactionMatch();
        }
        else if (!HasActiveTimers())
        {
            Sleep();
        }
    }

    public bool HasActiveTimers() => m_deathTimer is { Going: true } || Harvests.IsResting || Taps.IsCounting;

    public void UpdateLifetimeAndTimers()
    {
        if (IsTemporary)
            return;
        float seconds = Session.Clock.FrameTime;
        Harvests.Update(seconds);
        Taps.Update(seconds);
        if (Definition is not { DiesAfterTimeout: true } || m_deathTimer is null || !CanLoseLifetimeRightNow())
            return;
        m_deathTimer.Update(seconds);
        if (m_deathTimer.Done)
            TrySetToSetToDying(DeathReasonID.LifeTimedOut);
    }
}
