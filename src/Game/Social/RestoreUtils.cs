namespace Zuvivi.Social;

/// <summary>Links the player to an account, and brings progress back from it.</summary>
[Pending]
public static partial class RestoreUtils
{
    public static void ReplaceSecurityID(string googleID, string facebookID)
    {
    }

    /// <summary>The restored account's id; empty when none was restored.</summary>
    public static string firestoreID => "";
}
