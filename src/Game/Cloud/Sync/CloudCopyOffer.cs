namespace Zuvivi.Cloud;

/// <summary>Offers the cloud copy to the player, and remembers when that must happen before anything is uploaded over it.</summary>
public static class CloudCopyOffer
{
    private const string OwedKey = "CloudCopy_MustOffer";

    /// <summary>
    /// The local game isn't the one that the copy was made of: its save was lost, or the account was changed. Scores say
    /// nothing then. The mark outlives the run.
    /// </summary>
    public static void Owe()
    {
        Preferences.SetInt(OwedKey, 1);
        Preferences.Save();
    }

    /// <summary>The player has taken the copy, or has chosen to keep the local game.</summary>
    public static void Settle()
    {
        if (!Preferences.Has(OwedKey))
            return;
        Preferences.Delete(OwedKey);
        Preferences.Save();
    }

    public static bool IsOwed(Player_BaseInfo cloud)
    {
        if (cloud.score > 0)
            return Preferences.Has(OwedKey) || UnreadableSaves.HoldSaving;
        Settle();
        return false;
    }

    [Pending]
    public static void ShowButton()
    {
    }

    [Pending]
    public static void ShowDialog()
    {
    }
}
