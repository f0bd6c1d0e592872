namespace Zuvivi.Player;

/// <summary>Who sleeps and rests in a home.</summary>
[Pending]
public sealed partial class SaveData_MonsterHome;
