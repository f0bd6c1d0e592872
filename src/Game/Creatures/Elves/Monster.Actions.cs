namespace Zuvivi.Creatures;

// Fighting, harvesting, building and working: each has its start, its frame and its end.
public partial class Monster
{
    private const float BuildSpeed = 51;

    // Close over its head: higher up, the bar would seem to belong to the thing behind.
    private const float BarOverHead = -0.3f;

    /// <summary>How long a harvest of the target takes now.</summary>
    private float HarvestSeconds =>
        (m_actionTarget.OrNone()?.Definition?.HarvestSeconds ?? 0)
        / ((1 + Buff(BuffImproveID.Zuvivi_Collection_Speed)) * (MonsterDef?.HarvestSpeedMultiplier ?? 1));

    public void InitiateAttackOn(DrawnObject target, AutonomyLevelID autonomyLevel)
    {
        RemoveFloatingTips();
        SetFlipTarget(target);
        MonsterState = MonsterStateID.Attack;
        BeingSubstate_InBattleState = BeingSubstate_InBattleID.GetIntoPosition;
        AutonomyLevel = autonomyLevel;
        m_actionTarget = target;
        m_projectileLauncher.OrNone()?.StartShootingAt(target);
        ChooseDesiredAttackPosition();
    }

    public void InitiateHarvestOnReservedObject(DrawnObject target, AutonomyLevelID autonomyLevel)
    {
        StartAction(target, MonsterStateID.Harvest, autonomyLevel);
        if (autonomyLevel == AutonomyLevelID.UserDirected && !PausedByGuide)
            ShowHarvestTips(target);
    }

    public void InitiateBuildOnReservedObject(DrawnObject target, AutonomyLevelID autonomyLevel) =>
        StartAction(target, MonsterStateID.Build, autonomyLevel);

    public void InitiateLeafBuildOnReservedObject(DrawnObject target, AutonomyLevelID autonomyLevel) =>
        StartAction(target, MonsterStateID.Build, autonomyLevel);

    public void InitiateWorkOnObject(DrawnObject target, AutonomyLevelID autonomyLevel) =>
        StartAction(target, MonsterStateID.WorkOn, autonomyLevel);

    private void StartAction(DrawnObject target, MonsterStateID state, AutonomyLevelID autonomyLevel)
    {
        RemoveFloatingTips();
        m_actionTarget = target;
        MonsterState = state;
        BeingSubState_UseObjectState = BeingSubState_UseObjectStateID.EnRoute;
        AutonomyLevel = autonomyLevel;
        if (autonomyLevel == AutonomyLevelID.UserDirected)
            m_userCampIntent.Set(target, state);
    }

    private void Update_Attack()
    {
        if (BadActionTarget)
        {
            StopAttacking();
            SetToIdle();
            return;
        }
        float speed = BeingDef?.FastSpeed ?? 0;
        switch (BeingSubstate_InBattleState)
        {
            case BeingSubstate_InBattleID.GetIntoPosition:
                BeingUpdate_Attack_GetIntoPosition(m_actionTarget!, speed);
                break;
            case BeingSubstate_InBattleID.JustArrivedAtTarget:
                m_actionTarget!.Attackers_ZuviviStartedAttacking();
                BeingUpdate_Attack_JustArrivedAtTarget();
                break;
            case BeingSubstate_InBattleID.Attacking:
                BeingUpdate_Attack_Attacking(speed);
                break;
            default:
                GuiManager.ErrorMessage("Unhandled Attack State in Monster: " + BeingSubstate_InBattleState);
                StopAttacking();
                SetToIdle();
                break;
        }
    }

    private void StopAttacking()
    {
        // Only a creature that had arrived was counted as an attacker.
        if (m_actionTarget.Exists() && BeingSubstate_InBattleState == BeingSubstate_InBattleID.Attacking)
            m_actionTarget.Attackers_ZuviviFinishedAttacking();
        ClearFlipTarget();
        m_projectileLauncher.OrNone()?.StopShootingAt(m_actionTarget);
    }

    private void Update_Harvest()
    {
        if (BadActionTarget)
        {
            StopHarvesting();
            SetToIdle();
            return;
        }
        switch (BeingSubState_UseObjectState)
        {
            case BeingSubState_UseObjectStateID.EnRoute:
                Update_EnRoute(WalkSpeedNow, WorkRange);
                break;
            case BeingSubState_UseObjectStateID.JustArrivedAtObject:
                m_harvestSecondsLeft = HarvestSeconds;
                BeingSubState_UseObjectState = BeingSubState_UseObjectStateID.UsingObject;
                _meter = AttachProgressBar("WorldUI_Slider_Harvest", verticalOffset: BarOverHead);
                MonsterAnim.PlayHarvest(this);
                RemoveFloatingTips();
                break;
            case BeingSubState_UseObjectStateID.UsingObject:
                m_harvestSecondsLeft -= Session.Clock.FrameTime;
                if (m_harvestSecondsLeft <= 0)
                    FinishHarvest();
                else if (HarvestSeconds is > 0 and var whole)
                    _meter.OrNone()?.ShowProgress((whole - m_harvestSecondsLeft) / whole);
                break;
        }
    }

    private void FinishHarvest()
    {
        DetachProgressBar();
        var target = m_actionTarget!;
        var found = target.Harvest();
        TryUseAWorkCapacity();
        StopHarvesting();
        if (found.Exists())
            CarryAndDrop(found);
        else
            SetToIdle();
    }

    private void StopHarvesting()
    {
        MonsterAnim.StopHarvest(this);
        m_actionTarget.OrNone()?.ReleaseFromHarvestReservation(this);
        m_actionTarget = null;
        if (doubleTapOrSwoopFlag && Game.InAHomeArea)
            LessonRecord.Instance.CountAction();
        doubleTapOrSwoopFlag = false;
    }

    private void Update_Build()
    {
        if (BadActionTarget)
        {
            EndBuilding();
            return;
        }
        switch (BeingSubState_UseObjectState)
        {
            case BeingSubState_UseObjectStateID.EnRoute:
                Update_EnRoute(WalkSpeedNow, WorkRange);
                break;
            case BeingSubState_UseObjectStateID.JustArrivedAtObject:
                StartWorking();
                break;
            case BeingSubState_UseObjectStateID.UsingObject when m_actionTarget!.Definition is { IsLeafActivityBuild: true }:
                BuildLeafBuilding(m_actionTarget);
                break;
            case BeingSubState_UseObjectStateID.UsingObject:
                var site = m_actionTarget!.Constructible.OrNone();
                if (site is not null && !m_actionTarget.IsInHand)
                    site.AddProgress(
                        Session.Clock.FrameTime
                            * (Buff(BuffImproveID.Zuvivi_Build_Speed) + BuildSpeed)
                            * (MonsterDef?.BuildSpeedMultiplier ?? 1)
                    );
                if (site is null or { Done: true } || !m_actionTarget.Exists() || m_actionTarget.IsInHand)
                    EndBuilding();
                break;
        }
    }

    private void BuildLeafBuilding(DrawnObject target)
    {
        if (target.leafConstructible.OrNone() is not { } building)
        {
            EndBuilding();
            return;
        }
        if (!building.AddActivateProgress(Session.Clock.FrameTime))
            return;
        building.InitBuildingState();
        EndBuilding();
        Game.SaveCampData();
    }

    private void EndBuilding()
    {
        StopBuilding();
        SetToIdle();
    }

    private void StopBuilding()
    {
        MonsterAnim.StopBuild(this);
        m_actionTarget.OrNone()?.ReleaseFromUse(this);
        m_actionTarget = null;
    }

    private void StartWorking()
    {
        BeingSubState_UseObjectState = BeingSubState_UseObjectStateID.UsingObject;
        MonsterAnim.PlayBuild(this);
        TryUseAWorkCapacity();
    }

    private void Update_WorkOn()
    {
        if (BadActionTarget)
        {
            EndWorkingOn();
            return;
        }
        switch (BeingSubState_UseObjectState)
        {
            case BeingSubState_UseObjectStateID.EnRoute:
                Update_EnRoute(WalkSpeedNow);
                break;
            case BeingSubState_UseObjectStateID.JustArrivedAtObject:
                if (!m_actionTarget!.WorkableComponent.Exists())
                    GuiManager.ErrorMessage(
                        "Zuvivi is trying to Work On an object that has now WorkableOn component: " + m_actionTarget.Name
                    );
                StartWorking();
                m_workOnTimer.Reset();
                break;
            case BeingSubState_UseObjectStateID.UsingObject:
                WorkOn(m_actionTarget!);
                break;
        }
    }

    private void WorkOn(DrawnObject target)
    {
        m_workOnTimer.Update(Session.Clock.FrameTime);
        if (target.IsInHand)
        {
            EndWorkingOn();
            return;
        }
        target
            .WorkableComponent.OrNone()
            ?.AddWorkProgress(Session.Clock.FrameTime / m_workOnTimer.OriginalTime * (Definition?.VisibleLevel ?? 0));
        if (!m_workOnTimer.Done)
            return;
        if (HasWorkCapacityAvailable())
        {
            m_workOnTimer.Reset();
            TryUseAWorkCapacity();
        }
        else
        {
            EndWorkingOn();
        }
    }

    private void EndWorkingOn()
    {
        StopWorkingOn();
        SetToIdle();
    }

    private void StopWorkingOn()
    {
        MonsterAnim.StopBuild(this);
        m_actionTarget = null;
    }
}
