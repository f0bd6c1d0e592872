namespace Zuvivi.Content;

/// <summary>The publisher's remote values, with built-in defaults.</summary>
[Pending]
public sealed partial class RemoteConfig : SingletonClass<RemoteConfig>
{
    /// <summary>The value for this player, or "" when there is none.</summary>
    public string TryGetRemoteConfig(string key) => NorvikSdk.GetRemoteConfigString(key);
}
