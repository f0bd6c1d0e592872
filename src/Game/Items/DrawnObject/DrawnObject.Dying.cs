using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// The end of an item: its hits are too many or its time is over. It shrinks, and may leave something.
public partial class DrawnObject
{
    private const float ShrinkSeconds = 0.5f;

    private Timer? m_deathTimer;
    private DeathReasonID m_deathReason;
    private bool m_instakillOverride;

    public float HP => HitPoints.Left;

    public bool Killed => HitPoints.AreGone;

    /// <returns>True when the item died of it.</returns>
    public bool DoDamage(float amount)
    {
        Flasher.FlashWhite(this);
        return HitPoints.Change(-amount);
    }

    public virtual void DieFromNoHP()
    {
        if (Definition is not { } definition)
            return;
        GameActionHandler.RegisterAction(GameActionTypeID.DestroyFromNoHP, this);
        GameTaskHandler.TryTriggerAction(GameActionTypeID.DestroyFromNoHP, this);
        var place = Position3D;
        if (definition.BreaksInto is { } pieces)
            for (int left = definition.BreakIntoCountRange.Random(); left > 0; left--)
                if (pieces.DropTemplate() is { } piece)
                    CreateAtPointAndSwoopToFreeCell(piece, place);
        definition.OnDefeated_Loot1?.TryDropWithinRadius(this, -1, useSwoop: true);
        if (definition.OnDefeated_Loot2 is { } second)
            for (int left = definition.OnDefeated_Loot2CountRange.Random(); left > 0; left--)
                second.TryDropWithinRadius(this, -1, useSwoop: true);
        if (definition.DieVFXTemplateName.Length > 0)
            Globals.CreateFromTemplateAt(definition.DieVFXTemplateName, DrawnObjectPosition);
        if (!TrySetToSetToDying(DeathReasonID.NoHPLeft))
            DestroyDrawnObject(DeathReasonID.NoHPLeft);
        if (definition.SFX_Bundle_Destroyed is { } sounds)
            AudioManager.PlayAt(sounds, BundlePlayTypeID.Random, place);
        else
            AudioManager.PlayAt(definition.SFX_Destroyed, place);
    }

    /// <summary>Lets the item shrink and die. False when its state doesn't allow that.</summary>
    public bool TrySetToSetToDying(DeathReasonID reason, bool instakillOverride = false, float timeToShrinkAndDie = ShrinkSeconds)
    {
        if (IsTaken)
            return false;
        SetMatchState(Dying);
        m_deathReason = reason;
        DropTarget.Forget(this);
        m_instakillOverride |= instakillOverride;
        if (instakillOverride || Definition is { InstaDeathOnDie: true })
            return true;
        (m_deathTimer ??= new Timer(timeToShrinkAndDie)).Set(timeToShrinkAndDie);
        ObjectAnim.PlayDieFromTimeout(this);
        return true;
    }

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

    public bool CanLoseLifetimeRightNow() =>
        _matchState is not (BeingCarried or Matching or FlyingToUI or Dying or Death or Icon or Keyhole or DrawOnly) && !Dead && !InFog
        && (!Game.InAnEventArea_Type2_ScorePuzzle || Definition is { IsUIKindOfObject: true });
}
