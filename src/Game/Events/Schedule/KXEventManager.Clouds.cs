namespace Zuvivi.Events;

public static partial class KXEventManager
{
    /// <summary>What it costs to open this fog in the current event; 0 when gems don't open it.</summary>
    [Pending] public static int GetCurrentUnlockCloudGem(FogGroupID fogGroup) => 0;
}
