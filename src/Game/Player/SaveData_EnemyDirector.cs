namespace Zuvivi.Player;

/// <summary>How far a level's enemies have come.</summary>
[Pending]
public sealed partial class SaveData_EnemyDirector;
