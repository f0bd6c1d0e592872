namespace Zuvivi.Player;

/// <summary>A countdown as it is saved.</summary>
[Pending]
public sealed partial class SaveData_Timer;
