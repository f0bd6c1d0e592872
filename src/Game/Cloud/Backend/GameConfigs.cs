namespace Zuvivi.Cloud;

/// <summary>The configuration documents that the publisher keeps for features, by name.</summary>
public sealed class GameConfigs : ServerMessage
{
    public const string CollectionName = "configs";

    private readonly Dictionary<string, Action<string>> requestCallback = [];

    public static GameConfigs Instance => GetMessage<GameConfigs>(CollectionName)!;

    public override string GetMessageName() => CollectionName;

    /// <summary>Asks for a document's JSON. The callback replaces an earlier one of that name, and gets every later answer.</summary>
    public void RequestConfig(string configName, Action<string> callback)
    {
        InitFireStoreRegisted();
        requestCallback[configName] = callback;
        NorvikSdk.ReadFirestore(CollectionName, configName);
    }

    public override void Parse(string jsonStr)
    {
        is_SyncData = true;
        if (jsonStr.Split('|', 2) is [var name, var json])
            requestCallback.GetValueOrDefault(name)?.Invoke(json);
    }
}
