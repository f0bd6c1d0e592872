namespace Zuvivi.Collections;

public static partial class DiscoveryManager
{
    [Pending] public static Dictionary<string, object?> GetChainMaxLvDict() => [];
}
