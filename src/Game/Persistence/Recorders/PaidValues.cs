namespace Zuvivi.Persistence;

/// <summary>
/// Numbers and flags that stand for something the player gave an item or vouchers for, such as the end of a period. They are saved
/// with the player's record, in one transaction with the price, and in the services' store as well. That one is written a little
/// later, and older games knew only it. So the higher value counts.
/// </summary>
internal static class PaidValues
{
    /// <summary>The game is being replaced by a copy: what only the services' store still knows was paid for in the old one.</summary>
    public static void ForgetReplacedGame()
    {
        foreach (string key in MyEasySave.GetSyncData().GetKeys().Where(MMUtils.HasKey))
            MMUtils.DeleteKey(key);
    }

    public static long Get(string key) => Math.Max(MMUtils.GetLong(key), MyEasySave.Load(key, 0L));

    public static void Set(string key, long value)
    {
        MMUtils.SetLong(key, value);
        MyEasySave.Save(key, value);
    }

    public static bool GetFlag(string key) => MMUtils.GetBool(key) || MyEasySave.Load(key, false);

    public static void SetFlag(string key, bool value)
    {
        MMUtils.SetBool(key, value);
        MyEasySave.Save(key, value);
    }
}
