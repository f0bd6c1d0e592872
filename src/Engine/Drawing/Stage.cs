namespace Zuvivi.Engine;

/// <summary>Draws what the cameras see.</summary>
[Pending]
public static partial class Stage
{
    internal static void Draw()
    {
    }
}
