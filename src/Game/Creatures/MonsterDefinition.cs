/*
 * Holds the figures that creatures of one kind have in common, which a creature reaches through
 * Monster.MonsterDef.
 */
namespace Zuvivi.Creatures;

/// <summary>A kind of creature.</summary>
public partial class MonsterDefinition : BeingDefinition
{
    public const float k_fastSpeedMultiplierOnWalkSpeed = 2;

    public MonsterTypeID MonsterType;
    public bool Harvests;
    /// <summary>
    /// Starts at 1, the neutral factor, so a kind without its own value is neither faster nor
    /// slower.
    /// </summary>
    public float HarvestSpeedMultiplier = 1;
    public float BuildSpeedMultiplier = 1;
    public int WorkCapacity;

    [Pending] public static void LoadMonsterDefs() { }
    [Pending] public string GetMonsterTypeLocalizedString() => "";
}
