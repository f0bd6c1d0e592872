namespace Zuvivi.Foundation;

// The numbers and kinds that calls and messages use.
public static partial class NorvikSdk
{
    public const int CONFIG_KEY_APP_ID = 1;
    public const int CONFIG_KEY_LEADER_BOARD_URL = 2;
    public const int CONFIG_KEY_API_VERSION = 3;
    public const int CONFIG_KEY_SCREEN_WIDTH = 4;
    public const int CONFIG_KEY_SCREEN_HEIGHT = 5;
    public const int CONFIG_KEY_LANGUAGE = 6;
    public const int CONFIG_KEY_COUNTRY = 7;
    public const int CONFIG_KEY_VERSION_CODE = 8;
    public const int CONFIG_KEY_VERSION_NAME = 9;
    public const int CONFIG_KEY_PACKAGE_NAME = 10;
    public const int CONFIG_KEY_UUID = 11;

    public const int ADTYPE_OTHER = -1;
    public const int ADTYPE_INTERTITIAL = 1;
    public const int ADTYPE_VIDEO = 2;
    public const int ADTYPE_BANNER = 3;
    public const int ADTYPE_ICON = 4;
    public const int ADTYPE_NATIVE = 5;

    public const int PAYMENT_RESULT_SUCCESS = 1;
    public const int PAYMENT_RESULT_FAILS = 2;
    public const int PAYMENT_RESULT_CANCEL = 3;

    public enum AdEventType
    {
        FullAdLoadCompleted = 1,
        FullAdLoadFailed = 2,
        RewardAdLoadFailed = 3,
        RewardAdLoadCompleted = 4,
        RewardAdShown = 5,
        RewardAdShowFinished = 6,
        RewardAdShowFailed = 7,
        RewardAdClosed = 8,
        RewardAdClicked = 9,
        FullAdClosed = 10,
        FullAdShown = 11,
        FullAdClicked = 12,
        BannerAdClicked = 13,
        CrossAdClicked = 14,
        AdLoadCompleted = 15,
        AdLoadFailed = 16,
        AdShown = 17,
        AdClosed = 18,
        AdClicked = 19,
        IconAdClicked = 20,
        NativeAdClicked = 21,
    }

    public enum PaymentResult
    {
        Success = 1,
        Failed = 2,
        Cancel = 3,
        PaymentSystemError = 4,
        PaymentSystemValid = 5,
    }

    public enum GoogleEventType
    {
        SilentLoginSuccess = 0,
        SilentLoginFailed = 1,
        LoginSuccess = 2,
        LoginFailed = 3,
        LogoutSuccess = 4,
        LogoutFailed = 5,
        UpdateLeaderBoardSuccess = 6,
        UpdateLeaderBoardFailed = 7,
        UpdateAchievementSuccess = 8,
        UpdateAchievementFailed = 9,
    }

    public enum SnsEventType
    {
        LoginSuccess = 1,
        LoginFailed = 2,
        InviteSuccess = 3,
        InviteFailed = 4,
        ChallengeSuccess = 5,
        ChallengeFailed = 6,
        LikeSuccess = 7,
        LikeFailed = 8,
        ShareSuccess = 9,
        ShareFailed = 10,
        ShareCancel = 11,
        LoginCancel = 12,
    }

    public enum NetworkStatus
    {
        StatusUnknown = -1,
        StatusNotReachable = 0,
        StatusReachableViaWWAN = 1,
        StatusReachableViaWiFi = 2,
        StatusReachable = 3,
    }
}
