namespace Zuvivi.Player;

/// <summary>Where the camera stood.</summary>
[Pending]
public sealed partial class SaveData_Camera;
