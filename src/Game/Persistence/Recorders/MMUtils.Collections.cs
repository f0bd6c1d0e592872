namespace Zuvivi.Persistence;

// The same for named collections.
public static partial class MMUtils
{
    /// <summary>Opens a collection, and makes it when it is missing.</summary>
    public static void CreateID(string collectionName) => NorvikSdk.MMKVWithId(collectionName);
}
