namespace Zuvivi.Player;

/// <summary>The keys of a level.</summary>
public sealed class SyncData_Level : QVSyncObject
{
    public enum Keys
    {
        CurrentPoints,
        BoardData,
        DrawnObjects,
        Camera,
        Goals,
        PlayTime,
        EnemyDirector,
        RewardsSavedToFile,
        MapVersion,
        IsLevelComplete,
        TimeRemaining,
        NumTimePurchases,
        AssetMapVersion,
        curLeafPoints,
    }

    /// <summary>A key that the key enum doesn't name.</summary>
    public const int PointsGeneration = 14;

    /// <summary>True when there are items in it: an emptied camp must not replace a full one.</summary>
    public static bool HasData(QVSyncObject sync) => sync.TryGetNested(Keys.DrawnObjects, out var nested) && !nested.IsEmpty();

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
