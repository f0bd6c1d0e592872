namespace Zuvivi.Foundation;

// What features subscribe to.
public sealed partial class NorvikSdkListener
{
    public static event Action<NorvikSdk.PaymentResult, int>? OnPaymentEvent
    {
        add => My.OnPaymentEvent += value;
        remove => My.OnPaymentEvent -= value;
    }

    public static event Action<NorvikSdk.PaymentResult, int, string?>? OnPaymentWithPayloadEvent
    {
        add => My.OnPaymentWithPayloadEvent += value;
        remove => My.OnPaymentWithPayloadEvent -= value;
    }

    public static event Action<string>? OnPaymentData
    {
        add => My.OnPaymentData += value;
        remove => My.OnPaymentData -= value;
    }

    public static event Action<string>? OnStoreLoaded
    {
        add => My.OnStoreLoaded += value;
        remove => My.OnStoreLoaded -= value;
    }

    public static event Action<string>? OnReceivePaymentsPrice
    {
        add => My.OnReceivePaymentsPrice += value;
        remove => My.OnReceivePaymentsPrice -= value;
    }

    public static event Action<NorvikSdk.AdEventType, int, string, int>? OnAdEvent
    {
        add => My.OnAdEvent += value;
        remove => My.OnAdEvent -= value;
    }

    public static event Action? OnResumeAdEvent
    {
        add => My.OnResumeAdEvent += value;
        remove => My.OnResumeAdEvent -= value;
    }

    public static event Action<string>? OnCloudFunctionResult
    {
        add => My.OnCloudFunctionResult += value;
        remove => My.OnCloudFunctionResult -= value;
    }

    public static event Action<string>? OnCloudFunctionFailed
    {
        add => My.OnCloudFunctionFailed += value;
        remove => My.OnCloudFunctionFailed -= value;
    }

    public static event Action<string>? OnFirestoreReadData
    {
        add => My.OnFirestoreReadData += value;
        remove => My.OnFirestoreReadData -= value;
    }

    public static event Action<string>? OnFirestoreReadFail
    {
        add => My.OnFirestoreReadFail += value;
        remove => My.OnFirestoreReadFail -= value;
    }

    public static event Action<string>? OnFirestoreUpdateSuccess
    {
        add => My.OnFirestoreUpdateSuccess += value;
        remove => My.OnFirestoreUpdateSuccess -= value;
    }

    public static event Action<string>? OnFirestoreUpdateFail
    {
        add => My.OnFirestoreUpdateFail += value;
        remove => My.OnFirestoreUpdateFail -= value;
    }

    public static event Action<string>? OnFirestoreMergeSuccess
    {
        add => My.OnFirestoreMergeSuccess += value;
        remove => My.OnFirestoreMergeSuccess -= value;
    }

    public static event Action<string>? OnFirestoreMergeFail
    {
        add => My.OnFirestoreMergeFail += value;
        remove => My.OnFirestoreMergeFail -= value;
    }

    public static event Action<string>? OnFirestoreSetSuccess
    {
        add => My.OnFirestoreSetSuccess += value;
        remove => My.OnFirestoreSetSuccess -= value;
    }

    public static event Action<string>? OnFirestoreSetFail
    {
        add => My.OnFirestoreSetFail += value;
        remove => My.OnFirestoreSetFail -= value;
    }

    public static event Action<string>? OnFirestoreConnected
    {
        add => My.OnFirestoreConnected += value;
        remove => My.OnFirestoreConnected -= value;
    }

    public static event Action<string>? OnFirestoreConnectError
    {
        add => My.OnFirestoreConnectError += value;
        remove => My.OnFirestoreConnectError -= value;
    }

    public static event Action<string>? OnFirestoreLinkError
    {
        add => My.OnFirestoreLinkError += value;
        remove => My.OnFirestoreLinkError -= value;
    }

    public static event Action<string>? OnFirestoreSnapshot
    {
        add => My.OnFirestoreSnapshot += value;
        remove => My.OnFirestoreSnapshot -= value;
    }

    public static event Action<string>? OnSavedGameRead
    {
        add => My.OnSavedGameRead += value;
        remove => My.OnSavedGameRead -= value;
    }

    public static event Action<string>? OnSaveGameSuccess
    {
        add => My.OnSaveGameSuccess += value;
        remove => My.OnSaveGameSuccess -= value;
    }

    /// <summary>A copy went to the folder: its version, and the term that says why it couldn't.</summary>
    public static event Action<string, string>? OnCopyWritten
    {
        add => My.OnCopyWritten += value;
        remove => My.OnCopyWritten -= value;
    }

    public static event Action<string>? OnShareSuccess
    {
        add => My.OnShareSuccess += value;
        remove => My.OnShareSuccess -= value;
    }

    public static event Action<NorvikSdk.GoogleEventType, string>? OnLoginGoogleEvent
    {
        add => My.OnLoginGoogleEvent += value;
        remove => My.OnLoginGoogleEvent -= value;
    }

    public static event Action<NorvikSdk.GoogleEventType>? OnSilentLoginGoogleEvent
    {
        add => My.OnSilentLoginGoogleEvent += value;
        remove => My.OnSilentLoginGoogleEvent -= value;
    }

    public static event Action<NorvikSdk.GoogleEventType>? OnLogoutGoogleEvent
    {
        add => My.OnLogoutGoogleEvent += value;
        remove => My.OnLogoutGoogleEvent -= value;
    }

    public static event Action<NorvikSdk.GoogleEventType, string>? OnUpdateLeaderBoardEvent
    {
        add => My.OnUpdateLeaderBoardEvent += value;
        remove => My.OnUpdateLeaderBoardEvent -= value;
    }

    public static event Action<NorvikSdk.GoogleEventType, string>? OnUpdateAchievementEvent
    {
        add => My.OnUpdateAchievementEvent += value;
        remove => My.OnUpdateAchievementEvent -= value;
    }

    public static event Action<NorvikSdk.SnsEventType, int>? OnSNSEvent
    {
        add => My.OnSNSEvent += value;
        remove => My.OnSNSEvent -= value;
    }

    public static event Action<bool, bool, string, string>? OnLeaderBoardEvent
    {
        add => My.OnLeaderBoardEvent += value;
        remove => My.OnLeaderBoardEvent -= value;
    }

    public static event Action<int, bool, string>? OnReceiveServerResult
    {
        add => My.OnReceiveServerResult += value;
        remove => My.OnReceiveServerResult -= value;
    }

    public static event Action<bool, int, string>? OnCacheUrlResult
    {
        add => My.OnCacheUrlResult += value;
        remove => My.OnCacheUrlResult -= value;
    }

    public static event Action<NorvikSdk.NetworkStatus>? OnNetworkChangedEvent
    {
        add => My.OnNetworkChangedEvent += value;
        remove => My.OnNetworkChangedEvent -= value;
    }

    public static event Action<string>? OnReceiveServerExtra
    {
        add => My.OnReceiveServerExtra += value;
        remove => My.OnReceiveServerExtra -= value;
    }

    public static event Action<string>? OnReceiveNotificationData
    {
        add => My.OnReceiveNotificationData += value;
        remove => My.OnReceiveNotificationData -= value;
    }

    public static event Action<string>? OnChatMessage
    {
        add => My.OnChatMessage += value;
        remove => My.OnChatMessage -= value;
    }

    public static event Action<string>? OnInAppMessageDisplayed
    {
        add => My.OnInAppMessageDisplayed += value;
        remove => My.OnInAppMessageDisplayed -= value;
    }

    public static event Action<string>? OnInAppMessageEvent
    {
        add => My.OnInAppMessageEvent += value;
        remove => My.OnInAppMessageEvent -= value;
    }

    private sealed class State
    {
        public Action<NorvikSdk.PaymentResult, int>? OnPaymentEvent;
        public Action<NorvikSdk.PaymentResult, int, string?>? OnPaymentWithPayloadEvent;
        public Action<string>? OnPaymentData;
        public Action<string>? OnStoreLoaded;
        public Action<string>? OnReceivePaymentsPrice;
        public Action<NorvikSdk.AdEventType, int, string, int>? OnAdEvent;
        public Action? OnResumeAdEvent;
        public Action<string>? OnCloudFunctionResult;
        public Action<string>? OnCloudFunctionFailed;
        public Action<string>? OnFirestoreReadData;
        public Action<string>? OnFirestoreReadFail;
        public Action<string>? OnFirestoreUpdateSuccess;
        public Action<string>? OnFirestoreUpdateFail;
        public Action<string>? OnFirestoreMergeSuccess;
        public Action<string>? OnFirestoreMergeFail;
        public Action<string>? OnFirestoreSetSuccess;
        public Action<string>? OnFirestoreSetFail;
        public Action<string>? OnFirestoreConnected;
        public Action<string>? OnFirestoreConnectError;
        public Action<string>? OnFirestoreLinkError;
        public Action<string>? OnFirestoreSnapshot;
        public Action<string>? OnSavedGameRead;
        public Action<string>? OnSaveGameSuccess;
        public Action<string, string>? OnCopyWritten;
        public Action<string>? OnShareSuccess;
        public Action<NorvikSdk.GoogleEventType, string>? OnLoginGoogleEvent;
        public Action<NorvikSdk.GoogleEventType>? OnSilentLoginGoogleEvent;
        public Action<NorvikSdk.GoogleEventType>? OnLogoutGoogleEvent;
        public Action<NorvikSdk.GoogleEventType, string>? OnUpdateLeaderBoardEvent;
        public Action<NorvikSdk.GoogleEventType, string>? OnUpdateAchievementEvent;
        public Action<NorvikSdk.SnsEventType, int>? OnSNSEvent;
        public Action<bool, bool, string, string>? OnLeaderBoardEvent;
        public Action<int, bool, string>? OnReceiveServerResult;
        public Action<bool, int, string>? OnCacheUrlResult;
        public Action<NorvikSdk.NetworkStatus>? OnNetworkChangedEvent;
        public Action<string>? OnReceiveServerExtra;
        public Action<string>? OnReceiveNotificationData;
        public Action<string>? OnChatMessage;
        public Action<string>? OnInAppMessageDisplayed;
        public Action<string>? OnInAppMessageEvent;
        public NorvikSdkListener? Instance;
        public List<string>? LastPaySuccessData;
        public List<string>? LastPayWithLoadSuccessData;
        public string OrderNumber = "";
    }
}
