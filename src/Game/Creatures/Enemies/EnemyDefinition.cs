namespace Zuvivi.Creatures;

/// <summary>A kind of enemy.</summary>
public class EnemyDefinition : BeingDefinition
{
    public const string k_DataResourceFileName = "Enemy_Definitions";
    public const string k_DataTabName = "Enemy Definitions";

    public RangeF IdleTimeRange = new(0, 0);
    public float Chance_EvilAction;
    public float AttackObjectRange;
    public float Weight_Break;
    public float Weight_KillTile;
    public float Weight_Steal;
    public bool Breaks;
    public bool KillsTiles;
    public bool Steals;
    public int Break_UpToLevel;
    public RangeF SecondsToAttackForRange = new(0, 0);
    public RangeF KillTile_Level = new(0, 0);
    public float KillTile_Seconds;
    public int Steal_UpToLevel;
    public float Steal_SecondsPerLevel;
    public string ChannelSpellTemplateEffectName = "";

    public static void LoadEnemyDefs()
    {
        foreach (var row in new ExcelTextDatabase(k_DataResourceFileName).Rows)
            if (row["Template"].HasValue)
                AddDefinitionToDictionary(FromRow(row));
    }

    private static EnemyDefinition FromRow(ExcelRow row)
    {
        var kind = new EnemyDefinition();
        kind.LoadRowBaseData(row);
        kind.WalkSpeed = row["Move Speed (Normal)"];
        kind.FastSpeed = row["Move Speed (Fast)"];
        kind.IdleTimeRange = row["Idle Time Range Seconds"].RangeF() ?? new();
        kind.Chance_EvilAction = row["Evil Action Chance"];
        kind.AttackObjectRange = row["Attack Object Range"];
        kind.ChannelSpellTemplateEffectName = row["Channel Effect"];
        if (row["Break Obj: Weight"] is { HasValue: true } breaks)
        {
            (kind.Breaks, kind.Weight_Break) = (true, breaks);
            kind.Break_UpToLevel = row["Break Obj: Up to Level"];
            kind.SecondsToAttackForRange = row["Break Obj: Seconds to Attack For"].RangeF() ?? new();
        }
        if (row["Kill Tile: Weight"] is { HasValue: true } kills)
        {
            (kind.KillsTiles, kind.Weight_KillTile) = (true, kills);
            kind.KillTile_Level = row["Kill Tile: Death Level"].RangeF() ?? new();
            kind.KillTile_Seconds = row["Kill Tile: Seconds"];
        }
        if (row["Steal: Weight"] is { HasValue: true } steals)
        {
            (kind.Steals, kind.Weight_Steal) = (true, steals);
            kind.Steal_UpToLevel = row["Steal: Up To Level"];
            kind.Steal_SecondsPerLevel = row["Steal: Secs per Item Level"];
        }
        kind.Type = MatchObjectDefinitionTypeID.Enemy;
        kind.RequiresCellPlacement = false;
        kind.ImmuneToDeathComponent = true;
        return kind;
    }
}
