namespace Zuvivi.Engine;

/// <summary>Moves, scales, turns, fades: all motions of a game, once a frame.</summary>
[Pending]
public static partial class Tweener
{
    internal static void Update()
    {
    }
}
