namespace Zuvivi.Foundation;

// Every operation of the services, by topic.
public static partial class NorvikSdk
{
    /// <summary>True while the busy sign is shown through this class.</summary>
    public static bool showBarDisplay => My.ShowsBusy;

    public static void OnStart() => Do("onStart");

    public static void OnPause() => Do("onPause");

    public static void OnResume() => Do("onResume");

    public static void OnStop() => Do("onStop");

    public static void OnDestroy() => Do("onDestroy");

    /// <summary>Ends the app.</summary>
    public static void OnKill() => Do("onKill");

    public static void ShowProgressBar()
    {
        if (!IsAvailable)
            return;
        My.ShowsBusy = true;
        Do("showProgressBar");
    }

    public static void HideProgressBar()
    {
        if (!IsAvailable || !My.ShowsBusy)
            return;
        My.ShowsBusy = false;
        Do("hideProgressBar");
    }

    public static void ShowAd(string tag) => Do("showFullAd", tag);

    public static bool HasInterstitial(string tag) => Ask(false, "hasFull", tag);

    public static bool HasRewardAd() => Ask(false, "hasRewardAd");

    public static void ShowRewardAd(string tag, int rewardId) => Do("showRewardAd", tag, rewardId);

    public static void PayWithPayload(int billingId, string payloadData) => Do("pay", billingId, payloadData);

    public static void HasPaid(int billingId) => Do("query", billingId);

    /// <summary>The pack of that order has arrived and is saved.</summary>
    public static void OrderDelivered(long orderNumber) => Do("orderDelivered", orderNumber);

    /// <summary>Settles what earlier runs left open. The numbers are those that the player's record holds.</summary>
    public static void OrdersKnown(IReadOnlyCollection<long> orderNumbers) => Do("ordersKnown", orderNumbers);

    /// <summary>How many vouchers the player has; null without services.</summary>
    public static int? GetVouchers() => Ask<int?>(null, "getVouchers");

    /// <summary>What a product costs in vouchers; null when nothing is sold under this id.</summary>
    public static int? GetVoucherPrice(int billingId) => Ask<int?>(null, "getVoucherPrice", billingId);

    /// <summary>A product's record as JSON.</summary>
    public static string GetPaymentData(int billingId) => Ask("{}", "getPaymentData", billingId);

    public static void GetPaymentDataAsyn(int billingId) => Do("getPaymentDataAsyn", billingId);

    public static void GetPaymentDatasAsyn(string billingIds) => Do("getPaymentDatasAsyn", billingIds);

    public static void CloudFunction(string funcName) => Do("cloudfunction", funcName);

    public static void CloudFunction(string funcName, string funcParamsJson) => Do("cloudfunction", funcName, funcParamsJson);

    public static void InitFirestoreAfterSignIn(string provider) => Do("initFirestoreAfterSignIn", provider);

    public static void InitializeAndLinkGoogleAfterSignInFacebook() => Do("initializeAndLinkGoogleAfterSignInFacebook");

    public static void InitializeAndLinkFacebookAfterSignIn() => Do("initializeAndLinkFacebookAfterSignIn");

    public static void ReadFirestore(string collectionName) => Do("readFirestore", collectionName);

    public static void ReadFirestore(string collectionName, string documentId) => Do("readFirestore", collectionName, documentId);

    public static void MergeFirestore(string collectionName, string jsonData) => Do("mergeFirestore", collectionName, jsonData);

    public static void SetFirestore(string collectionName, string jsonData) => Do("setFirestore", collectionName, jsonData);

    public static void UpdateFirestore(string collectionName, string documentId, string jsonData) =>
        Do("updateFirestore", collectionName, documentId, jsonData);

    public static void SnapshotFirestore(string collectionName) => Do("snapshotFirestore", collectionName);

    public static void SignOutFirestore()
    {
        Session.Log.Info("-- SignOutFirestore");
        Do("signOutFirestore");
    }

    public static string GetFirebaseUserId() => Ask("", "getFirebaseUserId");

    public static int GetRemoteConfigInt(string remoteKey) => Ask(0, "getRemoteConfigInt", remoteKey);

    public static string GetRemoteConfigString(string remoteKey)
    {
        try
        {
            return Ask("", "getRemoteConfigString", remoteKey);
        }
        catch (Exception error)
        {
            Session.Log.Warning($"The remote value \"{remoteKey}\" can't be had: {error.Message}");
            return "";
        }
    }

    public static void TrackEvent(string category, string keyValueData) => Do("trackEvent", category, keyValueData);

    public static void SetUserProperty(string key, string value) => Do("setUserProperty", key, value);

    public static void SaveUserAttribute(string dataJsonString) => Do("saveUserAttribute", dataJsonString);

    public static void TrackScreen(string screenClass, string screenName) => Do("trackScreen", screenClass, screenName);

    public static void LogError(string errorMessage) => Do("logError", errorMessage);

    public static void LoginGoogle() => Do("loginGoogle");

    public static void LogoutGoogle()
    {
        Session.Log.Info("-- LogoutGoogle");
        Do("logoutGoogle");
    }

    public static void LogoutFacebook() => Do("logoutFacebook");

    public static string Me() => Ask("", "me");

    public static void UpdateGoogleLeaderBoard(string leaderBoardId, long value) => Do("updateGoogleLeaderBoard", leaderBoardId, value);

    public static void UpdateGoogleAchievement(string achievementId, int step) => Do("updateGoogleAchievement", achievementId, step);

    public static void WriteSavedGame(string name, string data) => Do("writeSavedGame", name, data);

    /// <summary>A fact about the computer or the program, by one of the CONFIG_KEY_ ids.</summary>
    public static string GetConfig(int configId) => Ask("_", "getConfig", configId);

    public static string GetPushToken() => Ask("", "getPushToken");

    public static void CopyText(string str) => Do("copyText", str);

    public static void ShareWithURL(string shareID, string url, string quote, string hashTag) => Do("share", shareID, url, quote, hashTag);

    public static void OpenAlbum() => Do("openAlbum");

    public static void OpenPhoto() => Do("openCamera");
}
