namespace Zuvivi.Creatures;

// The creature's state machine.
public partial class Monster
{
    protected override void OnFrame()
    {
        base.OnFrame();
        if (Game.CurrentLevel is not null && !Game.IsSimulationPaused && State == MatchStateID.Idle && !PausedByGuide)
            MonsterUpdate();
        SetSkeletalAnimation();
    }

    public void MonsterUpdate()
    {
        s_playedUserDirectedFeedbackThisFrame = false;
        switch (MonsterState)
        {
            case MonsterStateID.Idle:
                Update_Idle();
                break;
            case MonsterStateID.Attack:
                Update_Attack();
                break;
            case MonsterStateID.Harvest:
                Update_Harvest();
                break;
            case MonsterStateID.Build:
                Update_Build();
                break;
            case MonsterStateID.WorkOn:
                Update_WorkOn();
                break;
            case MonsterStateID.DropItem:
                BeingUpdate_DropItem();
                break;
            case MonsterStateID.Wander:
                BeingUpdate_Wander();
                RemoveFloatingTips();
                break;
            case MonsterStateID.Sleep:
                Update_GoHome(HomeEnterReasonID.Sleep);
                break;
            case MonsterStateID.Relax:
                Update_GoHome(HomeEnterReasonID.Relax);
                break;
            default:
                GuiManager.ErrorMessage("Unhandled Monster State: " + MonsterState);
                break;
        }
    }

    public override void SetToIdle()
    {
        if (BeingSubState_UseObjectState == BeingSubState_UseObjectStateID.StartUsingObject)
            MonsterAnim.StopGoInside(this);
        base.SetToIdle();
        MonsterState = MonsterStateID.Idle;
        AutonomyLevel = AutonomyLevelID.Autonomous;
    }

    public override void SetToWander()
    {
        base.SetToWander();
        MonsterState = MonsterStateID.Wander;
    }

    public override void CarryAndDrop(DrawnObject item)
    {
        MonsterState = MonsterStateID.DropItem;
        base.CarryAndDrop(item);
        m_idleTimer.TimeTravelTo(k_idleTimeRangeJustHarvested.Random());
    }

    /// <summary>A building site that it has just put down is built at once.</summary>
    public override void JustDroppedCarryItem(DrawnObject item, bool forcedByPlayer)
    {
        if (!forcedByPlayer && item.Exists() && item.Constructible.Exists() && item.TryReserveForBuild(this))
            StartAction(item, MonsterStateID.Build, AutonomyLevelID.Autonomous);
    }

    /// <summary>Ends what it does, giving back what it had reserved.</summary>
    /// <returns>False when it can't be interrupted.</returns>
    public bool SetToIdleIfInterruptible(bool allowForceDropOfItem)
    {
        switch (MonsterState)
        {
            case MonsterStateID.Attack:
                StopAttacking();
                break;
            case MonsterStateID.Harvest:
                StopHarvesting();
                break;
            case MonsterStateID.Build:
                StopBuilding();
                break;
            case MonsterStateID.WorkOn:
                StopWorkingOn();
                break;
            case MonsterStateID.Idle or MonsterStateID.Wander:
                break;
            case MonsterStateID.DropItem:
                if (!allowForceDropOfItem || !TryForceDropCarriedItem(destroyItemIfThereIsNoRoom: false))
                    return false;
                break;
            case MonsterStateID.Sleep or MonsterStateID.Relax:
                return false;
            default:
                GuiManager.ErrorMessage("Unhandled state in Monster.cs::SetToIdleIfInterruptible()");
                return false;
        }
        SetToIdle();
        return true;
    }

    private void Update_Idle()
    {
        m_idleTimer.Update(Session.Clock.FrameTime);
        if (m_idleTimer.Done && !Selected && !Highlighted)
            ChooseAnAutonomousAction();
    }

    private void Update_GoHome(HomeEnterReasonID reason)
    {
        if (BadActionTarget)
        {
            SetToIdle();
            return;
        }
        if (_floatingTips.Exists())
        {
            RemoveFloatingTips();
            return;
        }
        if (Selected || Highlighted)
        {
            SetToIdle();
            return;
        }
        switch (BeingSubState_UseObjectState)
        {
            case BeingSubState_UseObjectStateID.EnRoute:
                Update_EnRoute((1 + Buff(BuffImproveID.Zuvivi_Move_Speed)) * (BeingDef?.WalkSpeed ?? 0));
                break;
            case BeingSubState_UseObjectStateID.JustArrivedAtObject:
                if (reason == HomeEnterReasonID.Relax && !IsBoardTooFullOfActiveMonsters())
                {
                    SetToIdle();
                    break;
                }
                m_monsterStateDelay.Set(MonsterAnim.k_PlayGoInside_AnimTime);
                BeingSubState_UseObjectState = BeingSubState_UseObjectStateID.StartUsingObject;
                MonsterAnim.PlayGoInside(this, m_actionTarget);
                break;
            case BeingSubState_UseObjectStateID.StartUsingObject:
                m_monsterStateDelay.Update(Session.Clock.FrameTime);
                if (!m_monsterStateDelay.Done)
                    break;
                BeingSubState_UseObjectState = BeingSubState_UseObjectStateID.UsingObject;
                m_actionTarget!.m_homeComponent.OrNone()?.EnterHome(this, reason, loadedFromSave: false);
                UPushNotification.SendPushMonsterWakeUP();
                break;
        }
    }

    private void RemoveFloatingTips()
    {
        _floatingTips.OrNone()?.Hide();
        _floatingTips = null;
    }

    private static float Buff(BuffImproveID buff) => BuffImproveManager.Instance.GetBuffValue(buff);

    private float WalkSpeedNow => (BeingDef?.WalkSpeed ?? 0) * (AutonomyLevel == AutonomyLevelID.UserDirected ? UserDirectedSpeed : 1);
}
