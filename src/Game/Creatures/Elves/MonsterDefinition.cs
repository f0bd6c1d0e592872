namespace Zuvivi.Creatures;

/// <summary>A kind of creature.</summary>
public partial class MonsterDefinition : BeingDefinition
{
    public const float k_fastSpeedMultiplierOnWalkSpeed = 2;

    public MonsterTypeID MonsterType;

    /// <summary>It looks for harvests by itself.</summary>
    public bool Harvests;

    public float HarvestSpeedMultiplier = 1;
    public float BuildSpeedMultiplier = 1;

    /// <summary>How often it works at home before it must sleep.</summary>
    public int WorkCapacity;

    public MonsterDefinition()
    {
        Type = MatchObjectDefinitionTypeID.Monster;
        RequiresCellPlacement = false;
        ImmuneToDeathComponent = true;
    }

    public static new IReadOnlyList<string> k_DataResourceFileNames { get; } = ["Monster_Definitions", "Monster_Definitions_Event"];

    public override string InfoPanelHeadlineText =>
        MonsterType == MonsterTypeID.Normal
            ? base.InfoPanelHeadlineText
            : $"{base.InfoPanelHeadlineText} {GetMonsterTypeLocalizedString()}";

    public static void LoadMonsterDefs() => AddAll(new ExcelTextDatabase([.. k_DataResourceFileNames]));

    public string GetMonsterTypeLocalizedString() =>
        MonsterType switch
        {
            MonsterTypeID.Harvester => LocalizedText.ZuviviType_Harvester,
            MonsterTypeID.Builder => LocalizedText.ZuviviType_Builder,
            MonsterTypeID.Zoomer => LocalizedText.ZuviviType_Zoomer,
            MonsterTypeID.Defender => LocalizedText.ZuviviType_Defender,
            MonsterTypeID.Worker => LocalizedText.ZuviviType_Worker,
            MonsterTypeID.Trophy => LocalizedText.ZuviviType_Trophy,
            _ => "",
        };

    private static void AddAll(ExcelTextDatabase table)
    {
        foreach (var row in table.Rows)
            if (row["Template"].HasValue)
                AddDefinitionToDictionary(FromRow(row));
    }

    private static MonsterDefinition FromRow(ExcelRow row)
    {
        var kind = new MonsterDefinition();
        kind.LoadRowBaseData(row);
        kind.Harvests = row["Harvests"];
        kind.HarvestSpeedMultiplier = row["Harvest Multiplier"];
        kind.WalkSpeed = row["Walk Speed"];
        kind.FastSpeed = kind.WalkSpeed * k_fastSpeedMultiplierOnWalkSpeed;
        kind.CarrySpeed = row["Carry Speed"];
        kind.MonsterType = row["Type"].Enum<MonsterTypeID>();
        kind.WorkCapacity = row["Work Capacity"];
        if (row["Build Multiplier"] is { HasValue: true } build)
            kind.BuildSpeedMultiplier = build;
        // These override the row: creatures can stand anywhere, and dead land doesn't kill them.
        kind.Type = MatchObjectDefinitionTypeID.Monster;
        kind.RequiresCellPlacement = false;
        kind.ImmuneToDeathComponent = true;
        return kind;
    }
}
