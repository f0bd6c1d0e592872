namespace Zuvivi.Social;

// The Facebook and Apple links. The desktop's services offer neither.
public static partial class RestoreUtils
{
    public const string SECURITY_FACEBOOK_NAME = "GameGuard_FacebookId_BackUp";

    private const string AppleKey = "Apple_id_ios";

    public static string SecurityFacebookId => Preferences.GetText(SECURITY_FACEBOOK_NAME);

    public static string SecurityAppleId => MMUtils.GetString(AppleKey);

    public static void InitFirestoreFacebook(bool manual)
    {
        if (IsFirestoreLoginning || isConnectFacebook)
            return;
        Begin(ConnectFirestoreState.FBLoginLoading, manual);
        NorvikSdk.InitializeAndLinkFacebookAfterSignIn();
    }

    public static void ParseFacebookJsonResult(string jsonResult)
    {
        if (Game.FacebookID.Length > 0 || !TakeFacebookProfile(jsonResult))
            return;
        My.IsFacebook = SetSecurityFacebookID(Game.FacebookID);
        if (!isConnectFacebook)
            QVAnalyticsHelper.ia_analysis_action("verifiy_connect");
    }

    /// <summary>The first account that is linked on a computer stays its account. False for any other.</summary>
    public static bool SetSecurityFacebookID(string facebookId)
    {
        if (facebookId.IsNullOrEmpty())
            return false;
        if (SecurityFacebookId.Length == 0)
            ReplaceSecurityID("", facebookId);
        if (SecurityFacebookId == facebookId)
            return true;
        QVAnalyticsHelper.CustomSendEvent("firestore_verifiy");
        return false;
    }

    public static void ClearSecurityFacebookID() => Preferences.Delete(SECURITY_FACEBOOK_NAME);

    public static void LogoutFacebook()
    {
        if (Game.FacebookID.Length == 0)
            return;
        NorvikSdk.LogoutFacebook();
        EndFacebookLink();
        if (isConnectGoogle || isConnectApple)
            return;
        NorvikSdk.SignOutFirestore();
        My.FirestoreID = "";
        ServerManager.TakeOffCanSendServerMessage();
    }

    private static void FinishFacebookSignIn(string jsonResult)
    {
        ParseFacebookJsonResult(jsonResult);
        My.IsAnonymous = false;
        if (!isConnectFacebook)
            return;
        (My.IsApple, Game.AppleID) = (false, "");
        MMUtils.DeleteKey(AppleKey);
    }

    private static void FinishAppleSignIn()
    {
        Game.AppleID = SecurityAppleId;
        (My.IsApple, My.IsAnonymous) = (Game.AppleID.Length > 0, false);
        if (isConnectApple)
            EndFacebookLink();
    }

    private static void EndFacebookLink()
    {
        (My.IsFacebook, My.Profile, Game.FacebookID) = (false, null, "");
        ClearSecurityFacebookID();
    }

    private static bool TakeFacebookProfile(string json)
    {
        if (ReadProfile(json) is not { Id.Length: > 0 } profile || !UExt.IsNumeric(profile.Id))
            return false;
        (My.Profile, Game.FacebookID) = (profile, profile.Id);
        return true;
    }

    private static FacebookProfile? ReadProfile(string json)
    {
        try
        {
            return
                json.Length > 0
                && Json.ReadDict(json) is var values
                && values.ContainsKey("id")
                && values.ContainsKey("name")
                && values.ContainsKey("picture")
                ? new FacebookProfile(
                    ServerUtils.GetString(values, "id"),
                    ServerUtils.GetString(values, "name"),
                    ServerUtils.GetString(values, "picture")
                )
                : null;
        }
        catch (System.Text.Json.JsonException)
        {
            return null;
        }
    }

    private sealed record FacebookProfile(string Id, string Name, string Picture);
}
