namespace Zuvivi.Foundation;

// Members of the agreed interface that the game itself doesn't use.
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
        if (adapters.Remove(adapter))
            SyncDatabases();
    }
}
