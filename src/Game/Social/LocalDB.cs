namespace Zuvivi.Social;

/// <summary>What the device knows of the player.</summary>
[Pending]
public static partial class LocalDB
{
    public static void UpdateUserPlayTime(int resetToSeconds)
    {
    }
}
