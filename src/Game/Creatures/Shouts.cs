namespace Zuvivi.Creatures;

/// <summary>What creatures say.</summary>
public static partial class Shouts
{
    [Pending] public static void LoadShouts() { }
}
