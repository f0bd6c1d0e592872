namespace Zuvivi.Worlds;

// The cell's occupants, and the rules for occupying it.
public sealed partial class Cell
{
    private const string PendingKeyParticles = "ParticleRoot_KeyholePendingMatch";

    private SceneObject? m_pendingPlacementParticles;

    /// <summary>The item on it; a large item is on each of its cells.</summary>
    public DrawnObject? m_occupant { get; private set; }

    /// <summary>An item dropped over the first one to merge with it.</summary>
    public DrawnObject? m_overlapOccupant { get; private set; }

    public bool Occupied => m_occupant.Exists();

    public bool OverlapOccupied => m_overlapOccupant.Exists();

    public bool EmptyAndAlive => !Occupied && DeathComponent is null;

    /// <summary>A key opens fog here.</summary>
    public bool IsKeyhole { get; set; }

    public bool IsUnlocked { get; set; }

    public bool IsLockedKeyhole => IsKeyhole && !IsUnlocked;

    public FogGroupID KeyedFogGroupId { get; set; }

    /// <summary>The item that fits the keyhole.</summary>
    public MatchObjectDefinition? KeyObjectDefinition { get; set; }

    public Component_KeyObject? KeyObjectSilhoutte { get; set; }

    public bool CanBeOccupiedBy(DrawnObject item) => TakesAtAll(item) && (!Occupied || m_occupant == item);

    /// <summary>Whether an item may be dropped over the one here to merge with it.</summary>
    public bool CanBeOverlapOccupiedBy(DrawnObject item)
    {
        if (!TakesAtAll(item))
            return false;
        if (
            m_occupant.OrNone() is { Definition: { } here } occupant
            && item.Definition is { } dropped
            && here != dropped
            && !(dropped.IsWildcard ? dropped.CanStandFor(here) : occupant.IsValidInputCategoryMatch(item))
        )
            return false;
        return !OverlapOccupied || m_overlapOccupant == item;
    }

    public bool OccupantsCanBePushedOutAndOccupiedBy(DrawnObject pusher) =>
        !Dead
        && !IsLockedKeyhole
        && !HidesFromPlayer(pusher)
        && (m_occupant.OrNone() is not { } occupant || occupant == pusher || occupant.IsInADraggableState());

    public bool SetOccupant(DrawnObject item)
    {
        if (Occupied)
            return false;
        m_occupant = item;
        SetOccupant_TryKeyholeEffects();
        m_board!.EmptyCells.Remove(this);
        m_board.EmptyLivingCells.Remove(this);
        item.TryAddDeathComponents();
        return true;
    }

    public bool SetOverlapOccupant(DrawnObject item)
    {
        if (OverlapOccupied)
        {
            GuiManager.ErrorMessage(
                "Trying to set the Overlap Occupant of a cell that's already got one.\n"
                    + $"Existing Overlap Occupant: {m_overlapOccupant}\nNew Overlap Occupant: {item}"
            );
            return false;
        }
        m_overlapOccupant = item;
        return true;
    }

    /// <summary>The item is gone. Dead land under it comes back to life with it.</summary>
    public void ClearOccupant()
    {
        var gone = m_occupant.OrNone();
        m_occupant = null;
        AddToEmptyCells();
        if (Dead)
        {
            DeathComponent!.InstantHeal(k_pointMultiplierForHealingDeadTileByPullingObjectFromIt);
            if (gone is not null)
                GoalManager.MatchOnDeadLand(gone);
        }
        TryRemovePendingKeyholeParticles();
    }

    public void ClearOverlapOccupant()
    {
        m_overlapOccupant = null;
        TryRemovePendingKeyholeParticles();
    }

    /// <summary>Plays the anticipation effect when the right key is on its keyhole.</summary>
    public void SetOccupant_TryKeyholeEffects()
    {
        if (
            !IsLockedKeyhole
            || m_occupant.OrNone() is not { } key
            || !CloudDungeon.FitsKeyhole(key, this)
            || m_pendingPlacementParticles.Exists()
        )
            return;
        m_pendingPlacementParticles = Globals.CreateFromTemplateAt(PendingKeyParticles, Object.Position);
        KeyObjectSilhoutte.OrNone()?.ValidUnlockPending();
    }

    public void TryRemovePendingKeyholeParticles()
    {
        if (!m_pendingPlacementParticles.Exists())
            return;
        m_pendingPlacementParticles.Destroy();
        m_pendingPlacementParticles = null;
        KeyObjectSilhoutte.OrNone()?.ValidUnlockPending_Ended();
    }

    internal void AddToEmptyCells()
    {
        Board.AddOnce(m_board!.EmptyCells, this);
        if (!Dead && m_board.m_fogMap!.IsClearAt(m_xIndex, m_yIndex))
            Board.AddOnce(m_board.EmptyLivingCells, this);
    }

    // Dead land takes nothing, a locked keyhole only its key.
    private bool TakesAtAll(DrawnObject item) =>
        !Dead && !HidesFromPlayer(item) && (!IsLockedKeyhole || CloudDungeon.FitsKeyhole(item, this));

    // A large item dropped beside the fog would reach into it, where it can't be used and isn't saved.
    private bool HidesFromPlayer(DrawnObject item) => Fogged && m_occupant != item;

    private void ForgetKeyhole()
    {
        (IsKeyhole, IsUnlocked, KeyedFogGroupId, KeyObjectDefinition) = (false, false, FogGroupID.NONE, null);
        m_pendingPlacementParticles.OrNone()?.DestroyNow();
        m_pendingPlacementParticles = null;
        KeyObjectSilhoutte.OrNone()?.Object.DestroyNow();
        KeyObjectSilhoutte = null;
    }
}
