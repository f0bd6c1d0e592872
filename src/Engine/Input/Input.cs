namespace Zuvivi.Engine;

/// <summary>What the player's hands did since the last frame.</summary>
[Pending]
public static partial class Input
{
    internal static void Sample()
    {
    }
}
