namespace Zuvivi.Ads;

/// <summary>The save record of the chests for watched ads.</summary>
[Pending]
public sealed partial class SaveData_ChestRoom_ADChest : PendingRecord;
