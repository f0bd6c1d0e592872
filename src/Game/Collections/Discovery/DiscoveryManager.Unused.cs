namespace Zuvivi.Collections;

// The game itself doesn't call these.
public static partial class DiscoveryManager
{
    public static void ResetChainDiscoveryState(string levelID) => LoadEventDiscovery(levelID);
}
