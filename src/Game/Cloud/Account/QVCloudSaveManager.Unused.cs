namespace Zuvivi.Cloud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class QVCloudSaveManager
{
    public HashSet<string> GetPending() => pendingData;

    public void ClearPendingAll() => ClearPending([.. pendingData]);
}
