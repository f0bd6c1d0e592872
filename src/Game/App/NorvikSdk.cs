namespace Zuvivi.App;

/// <summary>The game's way out to the publisher's services.</summary>
[Pending]
public static partial class NorvikSdk
{
    public static void LogError(string message)
    {
    }

    /// <summary>A value of the remote configuration; empty when there is none.</summary>
    public static string GetRemoteConfigString(string remoteKey) => "";
}
