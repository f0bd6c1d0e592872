namespace Zuvivi.Engine;

/// <summary>Gives touches to the topmost widget under them; the world gets what no widget takes.</summary>
[Pending]
public static partial class Touches
{
    internal static void Dispatch()
    {
    }
}
