/*
 * Counts down a random pulse time and, at zero, drops a random number of things from a loot table
 * around the item. Init has to run before OnStarted, because DrawPulse takes the time from
 * m_spawnDef and gets 0 without it. OnFrame then does the counting, calls Spawn, which draws the
 * next time, and passes the share of time gone to the progress bar.
 */
namespace Zuvivi.Creatures;

/// <summary>Makes things around its item from time to time.</summary>
public sealed class Component_Spawner : Component
{
    private const string SpawnBar = "WorldUI_Slider_Emit";

    private SpawnBehaviorDefinition? m_spawnDef;
    private DrawnObject? m_drawnObject;
    private float m_timeToNextSpawn;
    private float m_initialTimeToNextSpawn;
    private Component_ProgressMeter? m_progressMeter;

    public void Init(DrawnObject item) => (m_drawnObject, m_spawnDef) = (item, item.Definition?.SpawnDefinition);

    protected override void OnStarted()
    {
        DrawPulse();
        if (IsWhereThingsSpawn && m_spawnDef is { ShowProgressBar: true } && m_drawnObject.Exists() && !m_drawnObject.HasProgressMeter)
            m_progressMeter = m_drawnObject.AttachProgressBar(SpawnBar);
    }

    protected override void OnFrame()
    {
        if (
            m_spawnDef is not { } spawn
            || !m_drawnObject.Exists()
            || Game.IsSimulationPaused
            || !IsWhereThingsSpawn
            || Game.InAnEventArea_Type2_ScorePuzzle
        )
            return;
        if (!spawn.HasInfiniteSpawns && m_drawnObject.m_spawnChargesLeft < 1)
        {
            // With no charge left the component turns itself off, which ends its frames until
            // something enables it again.
            Enabled = false;
            return;
        }
        // While the item can't spawn, the time stands still, but the bar is still updated.
        if (m_drawnObject.CanSpawnObjectsRightNow)
        {
            m_timeToNextSpawn -= Session.Clock.FrameTime;
            if (m_timeToNextSpawn <= 0)
                Spawn(m_drawnObject, spawn);
        }
        UpdateBar(m_drawnObject);
    }

    private static bool IsWhereThingsSpawn => Game.InAHomeArea || Game.InAwayLevel;

    private void Spawn(DrawnObject item, SpawnBehaviorDefinition spawn)
    {
        int count = spawn.SpawnCountPerPulse.Random();
        int placed = 0;
        // Ends early when nothing could be dropped. With a count of 3 and room for 2, the two stay
        // on the board, but no charge is spent.
        while (
            placed < count
            && spawn.SpawnNearby_LootTable?.TryDropWithinRadius(item, spawn.SpawnRadius, !spawn.SuppressSpawnSwoop) is { } made
        )
        {
            AudioManager.PlayAt(spawn.SFX_SpawnItem ?? AudioManager.SFX_ObjectGrowsOrMiscAppears, made.Object);
            placed++;
        }
        // On a full board nothing is used up.
        if (placed == count && count > 0)
        {
            ObjectAnim.PlaySpawnedSomething(item);
            if (!spawn.HasInfiniteSpawns)
                item.m_spawnChargesLeft--;
        }
        // Also drawn after a failed pulse, so the next try waits a whole new pulse time.
        DrawPulse();
    }

    private void DrawPulse() => m_timeToNextSpawn = m_initialTimeToNextSpawn = m_spawnDef?.SpawnPulseSecondsRange.Random() ?? 0;

    private void UpdateBar(DrawnObject item)
    {
        if (!item.HasProgressMeter || item.m_meter.OrNone()?.ProgressBar.OrNone() is not { } bar)
            return;
        if (bar.Name.Contains(SpawnBar, StringComparison.Ordinal))
            bar.SetActive(!item.InFog && !item.OnAnyDeadCell());
        // The test for above 0 prevents a division by zero. With 10 seconds drawn and 4 left, the
        // bar shows (10 - 4) / 10 = 0.6.
        if (m_progressMeter.Exists() && m_initialTimeToNextSpawn > 0)
            m_progressMeter.ShowProgress((m_initialTimeToNextSpawn - m_timeToNextSpawn) / m_initialTimeToNextSpawn);
    }
}
