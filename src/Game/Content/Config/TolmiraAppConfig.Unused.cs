using static Zuvivi.Foundation.TQConsts;

namespace Zuvivi.Content;

// The game itself doesn't call these.
public static partial class TolmiraAppConfig
{
    /// <summary>Testers can switch off that purchases are completed.</summary>
    public static bool COMPLETE_TRANSACTIONS
    {
        get => My.CompleteTransactions;
        set => My.CompleteTransactions = value;
    }

    public static bool IN_BUNDLE_TEST => Setting("download_asset_bundles", false);

    public static bool REMOTE_TIMED_BUNDLES_ENABLED => Setting("remote_bundles_enabled", false);

    public static bool UPLOAD_CAMP_TO_NAKAMA_ENABLED => Store.GetBool(UPLOAD_CAMP_TO_NAKAMA);

    public static int PREMIUM_LAND_2_STATE => IsOnline && RemoteNow > landSaleStart && RemoteNow < landSaleEnd ? 3 : 2;

    public static bool BABY_ZUVIVI_PACK_2_ENABLED => IsOnline && RemoteNow < babyPackEnd && Store.GetBool(BABY_ZUVIVI_PACK_TWO_TOGGLE);

    private static bool IsOnline =>
        ServiceLocator.Instance.HasService<IGameBackendService>() && ServiceLocator.Instance.GetService<IGameBackendService>()!.IsAvailable;

    private static DateTime RemoteNow => NetworkHelper.ServerUtc.AddSeconds(TimerService.Instance.RemoteLocalTimeDelta);
}
