/*
 * Changes the set of stores at run time and syncs after each real change.
 */
namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public sealed partial class PersistencyService
{
    public void AddDatabase(IDataStoreAdapter adapter)
    {
        if (adapters.Contains(adapter))
            return;
        adapters.Add(adapter);
        SyncDatabases();
    }

    public void RemoveDatabase(IDataStoreAdapter adapter)
    {
        // Values that came from the removed store stay in memory and go on to the remaining ones.
        if (adapters.Remove(adapter))
            SyncDatabases();
    }
}
