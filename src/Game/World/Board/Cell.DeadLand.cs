/*
 * Carries a cell from living to dead and back, and tells the board, the items on it, the goals and
 * the sounds about each change. Enemies add progress until MakeDead gives the cell a death
 * component through the board. When that component reports revival, CellReturnedToLife undoes the
 * change. The order inside both methods matters, since effects, goals and defeat all go by the
 * board's lists at that moment. A meter shows the progress and goes away when the hits stop for a
 * while.
 */
namespace Zuvivi.Worlds;

// How a cell dies, and how it comes back to life.
public sealed partial class Cell
{
    private const float k_deadingMeterTimout = 3;
    private const int k_greyDeadLevel = 4;
    private const float MeterHeight = 0.4f;
    private const string DeadeningBar = "WorldUI_Slider_DeadeningTile";
    private const string DeadeningParticles = "ParticleRoot_TileDeadeningInProgress";

    private Component_FilledWithDeath? m_deathComponent;
    private Component_ProgressMeter? _mDeadeningMeter;
    private Timer? m_deadeningMeterTimeOutTimer;
    /// <summary>
    /// Share of the way to death, where 1 or more kills. It outlives the meter, and only
    /// ForgetDeadening sets it back to 0.
    /// </summary>
    private float m_deadeningProgressPercent;

    /// <summary>Share of the usual points that dead land gives when an item is pulled off it.</summary>
    public static float k_pointMultiplierForHealingDeadTileByPullingObjectFromIt =>
        Tuning.Current.k_pointMultiplierForHealingDeadTileByPullingObjectFromIt;

    /// <summary>What makes it dead land; none on living land.</summary>
    public Component_FilledWithDeath? DeathComponent => m_deathComponent.OrNone();

    /// <summary>The grey look of land that isn't the player's yet.</summary>
    public Component_FilledDeathColor? FillDeathColor { get; private set; }

    /// <summary>
    /// A missing component and a destroyed one both mean living land.
    /// </summary>
    public bool Dead => m_deathComponent is { IsDestroyed: false, Destroyed: false };

    public bool ShowDead => Dead || FillDeathColor is { IsDestroyed: false, Destroyed: false };

    private bool HasDeadeningMeter => _mDeadeningMeter.Exists();

    /// <summary>An enemy works on the cell. At 1 it dies, at a level out of the range.</summary>
    public void AddDeadeningProgress(float percentTowardDead, RangeF maxPossibleDeadLevel)
    {
        if (Dead)
            return;
        // The progress isn't reset when the cell dies, so a healed cell dies again at the first hit.
        m_deadeningProgressPercent += percentTowardDead;
        // With hits of 0.4, the first two (0.4 and 0.8) show the meter and the third (1.2) kills.
        // The ends of the range lose their fractions, so 2.9 counts as 2.
        if (m_deadeningProgressPercent >= 1)
            MakeDead(Globals.RandomInt((int)maxPossibleDeadLevel.Min, (int)maxPossibleDeadLevel.Max));
        else
            ShowDeadeningMeter();
    }

    public void MakeDead(int deadLevel)
    {
        if (deadLevel > DeadLevel.s_MaxDeadLevel)
        {
            GuiManager.ErrorMessage(
                $"Trying to make cell dead in MakeDead() with dead level ( {deadLevel} that is higher than the maximum dead level of {DeadLevel.s_MaxDeadLevel}"
            );
            // A level that is too high is reported and lowered, and the cell still dies.
            deadLevel = DeadLevel.s_MaxDeadLevel;
        }
        // Goes first, as it takes the cell out of LivingCells. The level's dying effect and the
        // test for defeat below both need the new count. A cell that is already dead keeps its
        // component and only has its level set again.
        m_board!.AddDeathComponentToCell(this)!.InitDeadLevel(deadLevel, Object, giveRevivalScore: true);
        m_occupant.OrNone()?.TryAddDeathComponents();
        foreach (var item in GetOffGridObjectsAboveMe())
            item.TryAddDeathComponents();

        AudioManager.PlayAt(AudioManager.SFX_TileKilled, Object.Position);
        Tween.ShakeCamera_LandKilled();
        Globals.CreateFromTemplateAt("ParticleRoot_TileDeadened", Object.Position);
        RemoveDeadeningMeter();
        m_board.TryAddLevelDyingVFX();
        if (IsLockedKeyhole)
            KeyObjectSilhoutte.OrNone()?.MakeDead();
        // Land under fog isn't in LivingCells, so it doesn't save the player from defeat.
        if (m_board.LivingCells.Count == 0)
            Game.Defeated();
    }

    public void TryInstantHeal()
    {
        if (Dead)
            DeathComponent!.InstantHeal(1);
    }

    /// <summary>Heals it whatever it takes. True when there was something to heal.</summary>
    public bool TryInfiniteHeal()
    {
        if (!Dead)
            return false;
        DeathComponent!.HitByInfiniteHeal();
        return true;
    }

    public bool TryInfiniteHealNeighbors()
    {
        bool hasHealed = false;
        // Every neighbour is healed, even after one has succeeded, because |= still evaluates its
        // right side when the result is already true.
        foreach (var neighbor in Neighbors)
            hasHealed |= neighbor?.TryInfiniteHeal() ?? false;
        return hasHealed;
    }

    /// <summary>The cell was healed: notifies all dependent systems.</summary>
    public void CellReturnedToLife()
    {
        var board = m_board!;
        // Must run before the cell joins LivingCells, because the particles' key contains the
        // count. If a death left 3 living cells, the key ends in 3, and it can only be found again
        // while the count is still 3.
        board.TryRemoveLevelDyingVFX();
        board.DeadCells.Remove(this);
        board.OutterRingDeadCells.Remove(this);
        Board.AddOnce(board.LivingCells, this);
        // From here on Dead is false, so whatever is told below sees a living cell.
        m_deathComponent = null;
        // DeadCells leaves out fogged land, so dead land under fog is asked about separately. The
        // twin event's record is written only when both tests find nothing.
        if (!board.HasDeadCells && !CloudDungeon.IsThereAnyCellWithFogAndDead() && MarkHealedAndAskTwin())
            CelebrateHealedLand();

        if (m_occupant.OrNone() is { } occupant)
            occupant.TryRemoveDeathComponents();
        else
            Board.AddOnce(board.EmptyLivingCells, this);
        if (IsLockedKeyhole)
            KeyObjectSilhoutte.OrNone()?.MakeAlive();
        foreach (var item in GetOffGridObjectsAboveMe())
            item.TryRemoveDeathComponents();

        AudioManager.PlayAt(AudioManager.SFX_ReviveDeadLand, Object.Position);
        GoalManager.HealLandCell();
        // Reports the total of living land, which already includes this cell.
        GameTaskHandler.TryTriggerAction(GameActionTypeID.HaveHealedLand, board.LivingCells.Count, isTotal: true);
        GameTaskHandler.TryTriggerAction(GameActionTypeID.HealLandCell);
        foreach (var neighbor in Neighbors)
            if (neighbor?.m_occupant.OrNone() is { } item && item != m_occupant)
                item.NeighborCellJustRevived(this);
    }

    /// <summary>The land is the player's now: colour comes back, and what stands there counts as found.</summary>
    public void TryRemoveFillDeathColor()
    {
        if (Dead)
            return;
        FillDeathColor.OrNone()?.ReturnToLife();
        FillDeathColor = null;
        if (m_occupant.OrNone() is not { Definition: { } definition } item)
            return;
        item.TryRemoveFillDeathColor();
        // Read before the item is uncovered, so that the test below can tell a find made just now
        // from an older one.
        var before = definition.m_discoveryState;
        LifeCycleMgr.Instance.OnItemUncovered(item);
        ZuviviBookPip.TryUpdateZuviviBookPIP(item);
        if (
            before == DiscoveryItemStateID.Undiscovered
            && definition is { m_discoveryState: DiscoveryItemStateID.JustDiscoveredAndUnlockable, IsFog: false }
        )
            QVAnalyticsHelper.SendDiscoverEvent(Game.CurrentLevelID, definition, item.GUID);
    }

    internal Component_FilledWithDeath GetOrAddDeathComponent()
    {
        // Reuses the component of a dead cell, so the handler is attached once per component. A
        // second one would run CellReturnedToLife twice for a single healing.
        if (!Dead)
        {
            m_deathComponent = Object.Add<Component_FilledWithDeath>();
            m_deathComponent.Event_OnRevived += CellReturnedToLife;
        }
        return m_deathComponent!;
    }

    private Cell?[] Neighbors => [m_left, m_right, m_up, m_down];

    // In the twin event the land is healed when both halves are.
    private static bool MarkHealedAndAskTwin()
    {
        bool isMain = TwinEventManager.Instance.IsInMainLevel;
        if (!isMain && !TwinEventManager.Instance.IsInSubLevel)
            return true;
        string name = TwinEventManager.Instance.eventName;
        // Records this half first and then asks for the other, so the half healed last gets true.
        // If the main land is healed first, its answer is false, and the celebration comes when
        // the sub level is done. Outside the twin event the answer is true at once.
        EventRecorder.SetTwinEventHealAllLandState(name, true, isMain);
        return EventRecorder.GetTwinEventHealAllLandState(name, !isMain);
    }

    private static void CelebrateHealedLand()
    {
        GoalManager.AllLandHealed();
        // The goal counts in any state of the level, but the banner and its sound come only during
        // play.
        if (Game.CurrentLevel is not { State: LevelStateID.Playing })
            return;
        InLevel_UIEventHandler.ShowBanner(LocalizedText.Banner_AllLandHealed);
        AudioManager.Play(AudioManager.SFX_AllLandHealed);
    }

    /// <summary>
    /// Each hit starts the timeout again, while the bar and particles are made only if none are
    /// there.
    /// </summary>
    private void ShowDeadeningMeter()
    {
        (m_deadeningMeterTimeOutTimer ??= new Timer(k_deadingMeterTimout)).Reset();
        if (HasDeadeningMeter)
            return;
        _mDeadeningMeter = Object.Add<Component_ProgressMeter>();
        _mDeadeningMeter.Init(Object, DeadeningBar, MeterHeight, searchForLabel: true);
        ParticleManager.AddLoopedParticlesAt(DeadeningParticles, Object.Position, UniqueCellID);
        Enabled = HasDeadeningMeter;
    }

    private void UpdateDeadeningMeter()
    {
        if (!HasDeadeningMeter)
            return;
        if (_mDeadeningMeter!.ProgressBarSlider.OrNone() is { } bar)
            bar.Value = m_deadeningProgressPercent;
        // Running out of time removes only the meter. Progress of 0.5 stays, so another 0.5 later
        // still kills.
        if (m_deadeningMeterTimeOutTimer?.IsUpdateDone(Session.Clock.FrameTime) == true)
            RemoveDeadeningMeter();
    }

    private void RemoveDeadeningMeter()
    {
        // The timer marks that a meter is up. Without this check, a cell killed without a meter
        // would ask for particles that were never added, with errors switched on.
        if (m_deadeningMeterTimeOutTimer is null)
            return;
        m_deadeningMeterTimeOutTimer = null;
        _mDeadeningMeter.OrNone()?.DetachProgressBar();
        _mDeadeningMeter = null;
        ParticleManager.RemoveLoopedParticlesFrom(DeadeningParticles, UniqueCellID, showErrors: true);
        Enabled = false;
    }

    /// <summary>
    /// Clears the progress as well, which RemoveDeadeningMeter keeps. With the timer gone, a later
    /// RemoveDeadeningMeter does nothing.
    /// </summary>
    private void ForgetDeadening()
    {
        m_deadeningProgressPercent = 0;
        m_deadeningMeterTimeOutTimer = null;
        _mDeadeningMeter.OrNone()?.DetachProgressBar();
        _mDeadeningMeter = null;
    }
}
