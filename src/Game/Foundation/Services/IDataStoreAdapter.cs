/*
 * Defines what PersistencyService needs of a store; a null from Read means no value, and it skips
 * that key.
 */
namespace Zuvivi.Foundation;

/// <summary>A store behind the persistency service.</summary>
public interface IDataStoreAdapter : IListenable<string>
{
    object? Read(string key);

    void Write(string key, object value, bool flush = false);

    void Remove(string key);

    void DeleteAll();

    string[] GetKeys();

    void PersistData();
}
