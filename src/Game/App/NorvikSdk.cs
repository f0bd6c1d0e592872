namespace Zuvivi.App;

/// <summary>The game's way out to the publisher's services.</summary>
[Pending]
public static partial class NorvikSdk
{
    public static void LogError(string message)
    {
    }
}
