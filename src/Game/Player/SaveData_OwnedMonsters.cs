namespace Zuvivi.Player;

/// <summary>All creatures of the player.</summary>
[Pending]
public sealed partial class SaveData_OwnedMonsters;
