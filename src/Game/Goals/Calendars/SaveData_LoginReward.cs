namespace Zuvivi.Goals;

/// <summary>The save record of the rewards for signing in.</summary>
[Pending]
public sealed partial class SaveData_LoginReward : PendingRecord;
