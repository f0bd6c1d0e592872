/*
 * Covers what creatures do to an item: gather from it, build it and carry it. Harvest rolls the
 * loot, spends a charge and returns the drop unplaced, so the caller has to place it; an
 * exhaustible item that runs out starts dying. The two animation callbacks run on the creature and
 * pass the effect on to its m_actionTarget. YouAreBeingCarried hangs the item under its carrier,
 * and one of the two drop methods must follow to detach it and set it to Idle.
 */
namespace Zuvivi.Items;

// Being harvested, built and carried by creatures.
public partial class DrawnObject
{
    private const float CarriedSize = 0.4f;
    private const float InFront = 0.5f;

    /// <summary>Elves work all day: they are heard below the music.</summary>
    private const float WorkVolume = 0.3f;

    /// <summary>
    /// Only the lowest bit is read, to tell odd calls from even ones.
    /// </summary>
    private int m_tweenRotateThrottle;
    public int m_tweenBuildVFXThrottle;

    public int HarvestChargesLeft => Harvests.Left;

    /// <summary>A creature has gathered from the item.</summary>
    /// <returns>What it gives, not placed yet.</returns>
    public DrawnObject? Harvest()
    {
        if (Definition is not { } definition)
            return null;
        GameActionHandler.RegisterAction(GameActionTypeID.HarvestFrom, this);
        GameTaskHandler.TryTriggerAction(GameActionTypeID.HarvestFrom, this);
        // Without HarvestLoot, or when the draw gives nothing, the Harvest and HarvestTo tasks
        // aren't reported, but the charge is still spent.
        var drop = definition.HarvestLoot?.Drop();
        if (drop is not null)
        {
            GameTaskHandler.TryTriggerAction(GameActionTypeID.Harvest);
            GameTaskHandler.TryTriggerAction(GameActionTypeID.HarvestTo, drop);
        }
        Harvests.Take(definition);
        // Asked after Take, so that it sees the state this harvest has left behind.
        if (Harvests.IsResting)
            WakeUp();
        if (definition.HarvestIsExhaustible)
        {
            RefreshShrinkScaleFromTapOrHarvest();
            if (Harvests.Left <= 0)
                HarvestExhausted();
        }
        return drop;
    }

    public void HarvestExhausted() => TrySetToSetToDying(DeathReasonID.HarvestedAway);

    /// <summary>Called by a creature's animation with its name; every second call plays an effect.</summary>
    public void TweenRotateByOnCompleteCallback(string animationName)
    {
        // The counter rises before the name is compared, so other animations use up a turn too.
        // Starting from 0, the first and third calls pass.
        if (
            Object.Exists()
            && (m_tweenRotateThrottle++ & 1) == 0
            && animationName == "Harvest_MonsterAnim"
            && this is Being { m_actionTarget: { } target }
        )
            target.OrNone()?.ActivateHarvestVFX();
    }

    public void TweenBuildOnUpdateCallback(string animationName)
    {
        // The opposite half of the calls passes here: starting from 0, the first returns and the
        // second plays.
        if (
            !Object.Exists()
            || (m_tweenBuildVFXThrottle++ & 1) == 0
            || animationName != "Build_MonsterAnim"
            || this is not Being { m_actionTarget: { } target }
            || !target.Exists()
        )
            return;
        target.ActivateBuildVFX();
        Flasher.NudgeHue(target, flashAlso: true);
    }

    public void ActivateHarvestVFX()
    {
        Globals.CreateFromTemplateAt("ParticleRoot_HarvestActivity", Position3D - new Vector3(0, 0, InFront));
        AudioManager.PlayAt(AudioManager.SFX_Bundle_HarvestSwoop, BundlePlayTypeID.Random, Position3D, WorkVolume);
    }

    public void ActivateBuildVFX()
    {
        Globals.CreateFromTemplateAt("ParticleRoot_BuildActivity", Position3D - new Vector3(0, 0, InFront));
        AudioManager.PlayAt(AudioManager.SFX_Bundle_BuildSwoop, BundlePlayTypeID.Random, Position3D, WorkVolume);
    }

    public void YouAreBeingCarried(DrawnObject carrier)
    {
        SetMatchState(MatchStateID.BeingCarried);
        SetLocalScaleToXOnLargestSide(CarriedSize);
        SetSortLayer(carrier.defaultSortLayerId);
        // Lowers the root by the scaled height of the animated part, so that this part meets the
        // carrier's top edge. With a local height of 0.5 the root is 0.5 * 0.4 = 0.2 below it.
        SetRootPosition(
            carrier.X,
            (carrier.Renderer?.Bounds.Max.Y ?? carrier.Y) - CarriedSize * (m_localPositionAnimTarget?.LocalPosition.Y ?? 0)
        );
        m_root.SetParent(carrier.m_localPositionAnimTarget);
        ObjectAnim.PlayNewObjectAppear(this, resetToRestingScaleFirst: false);
        shadow.OrNone()?.TurnOffShadow();
    }

    public void BeDroppedFromCarry(MetaCell? block)
    {
        m_root.SetParent(null);
        // Without a block, or for an item that needs no cell, nothing is occupied and the item
        // only grows back where it is.
        if (RequiresCellPlacement && block is not null)
        {
            OccupyMetaCell(block);
            ObjectAnim.PlayDropFromCarry(this, block.Center);
        }
        else
        {
            ObjectAnim.PlayDropFromCarry_ScaleUpOnly(this);
        }
        // With a block the sound comes from the landing cell, because the drop animation is still
        // on its way there.
        AudioManager.PlayAt(
            AudioManager.SFX_Bundle_DropFromCarryHitGround,
            BundlePlayTypeID.Random,
            block is null ? Position3D : new Vector3(block.Center, 0),
            WorkVolume
        );
        SetMatchState(MatchStateID.Idle);
        // Gives back the layer that was borrowed from the carrier.
        SetSortLayer(m_originalSortingLayerID);
        TryAddTapArrow(showEvenIfItemTypeHadArrowBefore: false);
        TryPlayUniqueAppearSound(this);
        shadow.OrNone()?.TurnOnShadow();
    }

    /// <summary>
    /// Only detaches the item and sets it to Idle. Carried size, sort layer and shadow stay as they
    /// are, unlike in BeDroppedFromCarry.
    /// </summary>
    public void YouAreGoingToBeDroppedIntoLootOrbFromCarry()
    {
        m_root.SetParent(null);
        SetMatchState(MatchStateID.Idle);
    }
}
