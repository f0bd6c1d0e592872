namespace Zuvivi.Player;

/// <summary>The save record of the tips that the player has seen.</summary>
[Pending]
public sealed partial class SaveData_Tutorial : PendingRecord;
