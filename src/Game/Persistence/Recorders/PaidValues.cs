namespace Zuvivi.Persistence;

/// <summary>
/// What the player paid for is saved with the player's record, in one transaction with the price. Older games kept it in the services'
/// store, or in both: this moves it, once.
/// </summary>
internal static class PaidValues
{
    // How the names begin: lifetime cards, and the ends of unlimited energy.
    private static readonly string[] names = ["PC_", "SaveKey_InfinteEnergy_", "ElfInfinityDate"];

    private static IEnumerable<KeyValuePair<string, object>> InServices =>
        NorvikSdk.MMGetAll().Where(static value => Array.Exists(names, start => value.Key.StartsWith(start, StringComparison.Ordinal)));

    /// <summary>Adds to the loaded record what only the services know. They forget it at a later start, when the record was saved with it.</summary>
    public static void MoveIntoRecord()
    {
        foreach (var (name, value) in InServices)
        {
            if (MyEasySave.HasKey(name))
                MMUtils.DeleteKey(name);
            else
                MyEasySave.SaveObject(name, value);
        }
    }
}
