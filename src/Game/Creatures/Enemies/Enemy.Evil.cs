namespace Zuvivi.Creatures;

// The evil actions: killing a cell and breaking an item.
public sealed partial class Enemy
{
    private const int LivingCellsSpared = 30;
    private const float ChanceToLaugh = 0.33f;

    public void ChooseEvilAction()
    {
        var kind = EnemyDef;
        int living = Board.Instance!.LivingCells.Count;
        int elves = Monster.ActiveMonsters.Count;
        bool isEvent = Game.InAnEventArea;
        var scenario = Game.CurrentLevel!.Data?.EnemyScenario;
        var bag = new ChanceBag<EnemyStateID>();
        if (kind.Steals)
            bag.Add(EnemyStateID.StealSomething, kind.Weight_Steal);
        if (
            kind.Breaks
            && (
                !isEvent
                    ? elves > 0
                    : scenario is not null
                        && living >= scenario.breakActionLivingCells
                        && elves >= scenario.breakActionActiveMonsters
                        && Globals.Chance(scenario.breakActionChance)
            )
        )
            bag.Add(EnemyStateID.BreakSomething, kind.Weight_Break);
        if (
            kind.KillsTiles
            && (
                !isEvent
                    ? living > LivingCellsSpared && elves > 0
                    : scenario is not null && living >= scenario.killActionLivingCells && elves >= scenario.killActionActiveMonsters
            )
        )
            bag.Add(EnemyStateID.KillTile, kind.Weight_KillTile);

        while (bag.HasElements && bag.RandomPair() is { } choice)
        {
            if (TryInitiateEvilAction(choice.Item))
            {
                m_EyesEvil?.SetActive(true);
                return;
            }
            bag.Remove(choice);
        }
        ChooseBenignAction();
    }

    public bool TryInitiateEvilAction(EnemyStateID action)
    {
        switch (action)
        {
            case EnemyStateID.KillTile:
                return TrySetToKillTile();
            case EnemyStateID.BreakSomething:
                return TrySetToBreakSomething();
            case EnemyStateID.StealSomething:
                return false;
            default:
                GuiManager.ErrorMessage("Unhandled EnemyStateID in TryInitiateEvilAction() --> " + action);
                return false;
        }
    }

    private bool TrySetToKillTile()
    {
        if (Globals.RandomElement(Board.Instance!.LivingCells) is not { } cell)
            return false;
        m_targetCell = cell;
        EnemyState = EnemyStateID.KillTile;
        BeingSubState_InteractingWithCellState = BeingSubState_InteractWithCellID.EnRoute;
        PerhapsLaugh();
        return true;
    }

    private void Update_KillTile()
    {
        var kind = EnemyDef;
        switch (BeingSubState_InteractingWithCellState)
        {
            case BeingSubState_InteractWithCellID.EnRoute:
                Update_InteractWithCell_EnRoute(kind.AttackObjectRange, kind.FastSpeed);
                break;
            case BeingSubState_InteractWithCellID.JustArrived:
                ParticleManager.AddLoopedParticlesTo(kind.ChannelSpellTemplateEffectName, m_projectileLauncher!.Object, GUID_String);
                BeingSubState_InteractingWithCellState = BeingSubState_InteractWithCellID.Interacting;
                AudioManager.PlayAt(AudioManager.SFX_Bundle_EnemyChamberDarkMagic, BundlePlayTypeID.Random, Object);
                m_darkMagicAudioLoopID = AudioManager.LoopAt(AudioManager.SFX_EnemyChannelMagic_LOOP, Object);
                break;
            case BeingSubState_InteractWithCellID.Interacting:
                m_targetCell!.AddDeadeningProgress(Session.Clock.FrameTime / kind.KillTile_Seconds, kind.KillTile_Level);
                if (m_targetCell.OrNone() is not { Dead: false })
                    StopEvilAction();
                break;
        }
    }

    private void StopChannelSound()
    {
        if (m_darkMagicAudioLoopID >= 0)
            AudioManager.StopLoop(m_darkMagicAudioLoopID);
        m_darkMagicAudioLoopID = -1;
    }

    private bool TrySetToBreakSomething()
    {
        if (
            Board.Instance!.BoardTooFullForBeingToMakeNewObjects
            || Globals.RandomElement(
                EnemyBreakables.FindAll(item => item.EnemeyCanTargetForUse() && item.Definition!.ItemLevel <= EnemyDef.Break_UpToLevel)
            )
                is not { } target
        )
            return false;
        InitiateBreak(target);
        return true;
    }

    private void InitiateBreak(DrawnObject item)
    {
        m_actionTarget = item;
        EnemyState = EnemyStateID.BreakSomething;
        BeingSubstate_InBattleState = BeingSubstate_InBattleID.GetIntoPosition;
        ChooseDesiredAttackPosition();
        m_projectileLauncher!.StartShootingAt(item);
        PerhapsLaugh();
    }

    private void Update_BreakSomething()
    {
        if (BadActionTarget)
        {
            StopEvilAction();
            return;
        }
        var item = m_actionTarget!;
        switch (BeingSubstate_InBattleState)
        {
            case BeingSubstate_InBattleID.GetIntoPosition:
                BeingUpdate_Attack_GetIntoPosition(item, EnemyDef.FastSpeed);
                break;
            // The room is asked for first: an item that was claimed and then left alone would stay reserved for good.
            case BeingSubstate_InBattleID.JustArrivedAtTarget
                when Board.Instance!.BoardTooFullForBeingToMakeNewObjects || !item.TryClaimForEnemyAction():
                StopEvilAction();
                break;
            case BeingSubstate_InBattleID.JustArrivedAtTarget:
                m_usageTimer.Set(EnemyDef.SecondsToAttackForRange);
                SetFlipTarget(item);
                BeingUpdate_Attack_JustArrivedAtTarget();
                break;
            case BeingSubstate_InBattleID.Attacking:
                if (m_usageTimer.IsUpdateDone(Session.Clock.FrameTime) || item.Killed)
                    StopEvilAction();
                break;
        }
    }

    private void BreakObject_StopAndCleanUp()
    {
        DetachProgressBar();
        ClearFlipTarget();
        m_projectileLauncher!.StopShooting();
        // Before it has arrived, the claim can only be another enemy's.
        if (
            BeingSubstate_InBattleState == BeingSubstate_InBattleID.Attacking
            && ActionTarget is { State: MatchStateID.ReservedByEnemy } item
        )
            item.UnclaimByEnemy();
    }

    /// <summary>Ends a running evil action and goes idle.</summary>
    private void StopEvilAction()
    {
        if (EnemyState == EnemyStateID.KillTile)
        {
            ParticleManager.RemoveLoopedParticlesFrom(EnemyDef.ChannelSpellTemplateEffectName, Object, GUID_String, showErrors: false);
            StopChannelSound();
            SetToIdle();
        }
        else if (EnemyState == EnemyStateID.BreakSomething)
        {
            BreakObject_StopAndCleanUp();
            SetToIdle();
        }
    }

    private void PerhapsLaugh()
    {
        if (Globals.Chance(ChanceToLaugh))
            AudioManager.PlayAt(AudioManager.SFX_Bundle_EnemyLaugh, BundlePlayTypeID.Random, Object);
    }
}
