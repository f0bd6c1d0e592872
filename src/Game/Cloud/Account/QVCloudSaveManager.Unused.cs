namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public sealed partial class QVCloudSaveManager
{
    public HashSet<string> GetPending() => pendingData;

    public void ClearPendingAll() => ClearPending([.. pendingData]);
}
