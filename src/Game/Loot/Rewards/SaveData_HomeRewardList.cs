namespace Zuvivi.Loot;

/// <summary>The save record of rewards that wait at home.</summary>
[Pending]
public sealed partial class SaveData_HomeRewardList : PendingRecord;
