namespace Zuvivi.Ads;

/// <summary>The save record of what the game counts about its player.</summary>
[Pending]
public sealed partial class SaveData_InnerMetrics : PendingRecord;
