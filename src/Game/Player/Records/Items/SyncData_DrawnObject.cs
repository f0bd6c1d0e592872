/*
 * Turns item keys of an item's sync object into names, by passing its own enum to
 * SaveRecord.KeyName.
 */
namespace Zuvivi.Player;

/// <summary>The keys of an item.</summary>
public sealed class SyncData_DrawnObject() : QVSyncObject(17)
{
    /// <summary>
    /// The members have no explicit numbers, so each one's value is its place, from Guid at 0 to
    /// NextTapRechargeTime at 29; inserting or moving one shifts those after it.
    /// </summary>
    public enum Keys
    {
        Guid,
        TemplateName,
        Position,
        TapsLeft,
        StartingTaps,
        TapCostPaid,
        TapRechargeTimer,
        HarvestChargesLeft,
        StartingHarvestCharges,
        DeathTimer,
        ConstructibleData,
        CustomLootData,
        SpawnChargesLeft,
        DynamicStrength,
        ObjectLabel,
        MonsterData,
        EnemyNexus,
        MonsterHome,
        Hitpoints,
        IsBeingCarried,
        WasDeadWhenSaved,
        AlarmBonusID,
        AlarmBonusStartTime,
        WidthInTiles,
        HeightInTiles,
        RequiresCellPlacement,
        IsOriginalObjectInitialized,
        Version,
        LeafContructible,
        NextTapRechargeTime,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
