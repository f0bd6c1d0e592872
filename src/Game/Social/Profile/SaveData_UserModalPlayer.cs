namespace Zuvivi.Social;

/// <summary>The save record of the player's profile.</summary>
[Pending]
public sealed partial class SaveData_UserModalPlayer : PendingRecord;
