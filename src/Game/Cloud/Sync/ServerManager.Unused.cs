namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public static partial class ServerManager
{
    /// <summary>The configuration failed to load: nothing is uploaded for the rest of the run.</summary>
    public static void ExpectionLoadConfig() => My.LoadConfigError = true;

    public static Dictionary<string, object?> Debug_GetAllSaveData() => [];
}
