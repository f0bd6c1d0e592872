namespace Zuvivi.Social;

/// <summary>What the device knows of the player.</summary>
[Pending]
public static partial class LocalDB
{
    public static void UpdateUserPlayTime(int resetToSeconds)
    {
    }

    /// <summary>Seven numbers of the camp from when the player last left it, its creatures' power first.</summary>
    public static int[] GetHomeDataBeforeEnterLevel() => new int[7];

    [Pending] public static void UpdateDataInHome() { }
}
