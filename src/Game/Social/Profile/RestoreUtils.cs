namespace Zuvivi.Social;

/// <summary>Links the player to an account, and brings progress back from it.</summary>
[Pending]
public static partial class RestoreUtils
{
    public static bool isConnectGoogle => false;
    public static bool isConnectFacebook => false;
    /// <summary>There is a service that accounts can be linked with.</summary>
    public static bool HasAccounts => false;
    [Pending] public static void GameLogin() { }

    public static void ReplaceSecurityID(string googleID, string facebookID)
    {
    }

    /// <summary>The restored account's id; empty when none was restored.</summary>
    public static string firestoreID => "";

    [Pending] public static void ReloadReplaceSecurityID() { }
    [Pending] public static void OnFacebookEventMe() { }
    [Pending] public static void InitFirestoreGoogle(string provider, bool isSilent) { }
}
