namespace Zuvivi.Player;

/// <summary>How far a goal has come.</summary>
[Pending]
public sealed partial class SaveData_Goal;
