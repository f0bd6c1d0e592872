namespace Zuvivi.Worlds;

/// <summary>How many enemies come into a level, and when.</summary>
public sealed class EnemyScenarioDefinition
{
    public const string k_DataResourceFileName = "Enemy_Scenarios";
    public const string k_DataTabName = "Enemy Scenarios";

    public readonly string ID;
    public readonly int TotalEnemiesAllowed;
    public readonly float MaxConcurrentEnemies;
    public readonly RangeI EnemyLevelsRange;
    public readonly RangeI SpawnAtOnceRange;

    /// <summary>The window of the normal spawns, in shares of the level's good time.</summary>
    public readonly RangeF SpawnTimerRange;

    public readonly bool HasOnslaughts;

    /// <summary>In shares of the level's good time.</summary>
    public readonly RangeF Onslaught_BetweenWaveTimeRange = new();

    public readonly RangeF Onslaught_WaveDurationTimeRange = new();
    public readonly RangeI Onslaught_NumEnemiesRange = new(0, 0);
    public readonly float Onslaught_WaveEnemyAdditiveMutliplier;

    // These thresholds hold in event levels alone.
    public readonly int spawnEnemyLivingCells;
    public readonly int spawnEnemyActiveMonsters;
    public readonly int breakActionLivingCells;
    public readonly int breakActionActiveMonsters;
    public readonly float breakActionChance;
    public readonly int killActionLivingCells;
    public readonly int killActionActiveMonsters;

    private EnemyScenarioDefinition(ExcelRow row)
    {
        ID = row["Scenario ID"];
        TotalEnemiesAllowed = row["Total Enemies"];
        MaxConcurrentEnemies = row["Max Concurrent Enemies"];
        EnemyLevelsRange = row["Enemy Level Range"].RangeI() ?? new(1, 1);
        SpawnAtOnceRange = row["Spawn At Once Range"].RangeI() ?? new(1, 1);
        SpawnTimerRange = row["Spawn Timer Range"].RangeF() ?? new();
        if (row["Onslaught: Every Time Range"].RangeF() is { } pause)
        {
            (HasOnslaughts, Onslaught_BetweenWaveTimeRange) = (true, pause);
            Onslaught_WaveDurationTimeRange = row["Onslaught: Lasts For Seconds"].RangeF() ?? new();
            Onslaught_NumEnemiesRange = row["Onslaught: Num Enemies Range"].RangeI() ?? new(1, 1);
            Onslaught_WaveEnemyAdditiveMutliplier = row["Onslaught: Enemy Count Additional Multiplier Per Wave"];
        }
        if (!row["SpawnEnemyLivingCells"].HasValue)
            return;
        spawnEnemyLivingCells = row["SpawnEnemyLivingCells"];
        spawnEnemyActiveMonsters = row["SpawnEnemyActiveMonsters"];
        breakActionLivingCells = row["BreakActionLivingCells"];
        breakActionActiveMonsters = row["BreakActionActiveMonsters"];
        breakActionChance = row["BreakActionChance"];
        killActionLivingCells = row["KillActionLivingCells"];
        killActionActiveMonsters = row["KillActionActiveMonsters"];
    }

    public static UberDictionary<string, EnemyScenarioDefinition> Scenarios => Session.Of<Shared>().Scenarios;

    public static void LoadEnemyScenarioDefs()
    {
        Scenarios.Clear();
        foreach (var row in new ExcelTextDatabase(k_DataResourceFileName).Rows)
            if (row["Scenario ID"].HasValue)
                Scenarios.Add(row["Scenario ID"], new EnemyScenarioDefinition(row));
    }

    private sealed class Shared
    {
        public readonly UberDictionary<string, EnemyScenarioDefinition> Scenarios = new("Scenarios");
    }
}
