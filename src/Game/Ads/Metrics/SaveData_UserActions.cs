namespace Zuvivi.Ads;

/// <summary>The save record of the player's actions by day.</summary>
[Pending]
public sealed partial class SaveData_UserActions : PendingRecord
{
    [Pending] public static void Initialize() { }
}
