using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// The item's state machine. Idle items sleep: they cost nothing until their state changes.
public partial class DrawnObject
{
    private const float ShrinkSeconds = 0.5f;
    private const int FullForYears = 99;

    public MatchStateID MatchState => _matchState;

    public MatchStateID State => _matchState;

    /// <summary>The one way to change the state. It wakes the item.</summary>
    public void SetMatchState(MatchStateID state)
    {
        if (_matchState == ExChange)
            DetachProgressBar();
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
                UpdateExchangeLootMeter();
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

    public bool HasActiveTimers() => m_deathTimer is { Going: true } || m_tapRechargeTimer is { Going: true }
        || m_autoTapTimer is { Going: true } || m_harvestTimeoutTimer is { Going: true };

    public void UpdateDying()
    {
        if (Definition is not { InstaDeathOnDie: true } && !m_instakillOverride && m_deathTimer is { } timer)
        {
            timer.Update(Session.Clock.FrameTime);
            if (!timer.Done)
                return;
        }
        TriggerDeathLootTableAndKillMe();
    }

    /// <summary>Destroys the item, and drops its death loot if it has any.</summary>
    public void TriggerDeathLootTableAndKillMe()
    {
        var reason = m_deathReason;
        if (reason == DeathReasonID.LifeTimedOut)
        {
            GameActionHandler.RegisterAction(GameActionTypeID.DieFromTimeout, this);
            GameTaskHandler.TryTriggerAction(GameActionTypeID.DieFromTimeout, this);
        }
        bool leavesLoot = reason is DeathReasonID.LifeTimedOut or DeathReasonID.HarvestedAway or DeathReasonID.Tapped;
        var loot = leavesLoot ? Definition?.DeathLootTable : null;
        var place = Position3D;
        DestroyDrawnObject(reason);
        if (loot?.DropTemplate() is not { } left)
            return;
        CreateAtPointAndSwoopToFreeCell(left, place);
        AudioManager.PlayAt(AudioManager.SFX_ObjectGrowsOrMiscAppears, place);
    }

    public void UpdateLifetimeAndTimers()
    {
        if (IsTemporary)
            return;
        float seconds = Session.Clock.FrameTime;
        if (m_harvestTimeoutTimer is { Going: true })
            m_harvestTimeoutTimer.Update(seconds);
        UpdateAutoTap(seconds);
        UpdateTapRecharge(seconds);
        if (Definition is not { DiesAfterTimeout: true } || m_deathTimer is null || !CanLoseLifetimeRightNow())
            return;
        m_deathTimer.Update(seconds);
        if (m_deathTimer.Done)
            TrySetToSetToDying(DeathReasonID.LifeTimedOut);
    }

    private void UpdateAutoTap(float seconds)
    {
        if (m_autoTapTimer is null)
            return;
        m_autoTapTimer.Update(seconds);
        if (!m_autoTapTimer.Done || _matchState != MatchStateID.Idle)
            return;
        TriggerTapBehavior();
        if (HasTapsAvailable)
            m_autoTapTimer.Reset();
        else
            m_autoTapTimer = null;
    }

    private void UpdateTapRecharge(float seconds)
    {
        if (Definition?.TapBehavior is not { RechargesTaps: true } taps)
            return;
        if (HasCategory(CategoryID.Dezaror))
        {
            RechargeWonder((int)taps.RechargeTapEveryNSeconds);
            return;
        }
        if (m_tapRechargeTimer is not { } timer)
            return;
        timer.Update(seconds);
        if (!timer.Done)
            return;
        TryReplenishTap(1);
        timer.Reset();
    }

    // Wonders go on while the game is closed.
    private void RechargeWonder(int period)
    {
        var now = Since.Now;
        // From a wrong date, the wait begins anew.
        if (m_tapsLeft < m_startingTaps && _nextTapRechargeTime > now.AddSeconds(period + 1))
            _nextTapRechargeTime = now.AddSeconds(period);
        if (now <= _nextTapRechargeTime)
            return;
        int count = 1;
        var next = now.AddSeconds(period);
        if (_nextTapRechargeTime >= TimeUtils.EpochTime && period >= 1)
        {
            long elapsed = (long)(now - _nextTapRechargeTime).TotalSeconds;
            count = (int)Math.Min(elapsed / period + 1, int.MaxValue);
            next = now.AddSeconds(period - elapsed % period);
        }
        TryReplenishTap(count);
        _nextTapRechargeTime = m_tapsLeft < m_startingTaps ? next : now.AddYears(FullForYears);
    }
}
