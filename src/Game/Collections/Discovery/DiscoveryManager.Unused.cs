namespace Zuvivi.Collections;

// Members of the agreed interface that the game itself doesn't use.
public static partial class DiscoveryManager
{
    public static void ResetChainDiscoveryState(string levelID) => LoadEventDiscovery(levelID);
}
