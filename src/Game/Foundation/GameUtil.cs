namespace Zuvivi.Foundation;

/// <summary>Small rules of the game that many features share.</summary>
[Pending]
public static partial class GameUtil
{
    /// <summary>The player is one of the listed testers.</summary>
    public static bool IsTestUser() => false;
}
