/*
 * Sends the player's standing to the SDK in three ways: as single user properties on entering the
 * camp, as a "login_completed" event, and as one JSON block of user attributes. Purchase figures
 * come from InnerMetrics in all three. The two methods that call the SDK without Send catch and
 * report their own errors, so a failure does not reach the caller.
 */
namespace Zuvivi.Ads;

// The player properties that are sent on arrival at home.
public static partial class QVAnalyticsHelper
{
    /// <summary>
    /// Used as the average order price when purchases are counted but no payment total is known.
    /// </summary>
    private const float LowestPrice = 0.99f;

    public static void OnEnterCampSetUserPropertys()
    {
        // The properties go out one at a time, so if reading one throws, those before it have been
        // sent and those after it are skipped.
        try
        {
            SetUserProperty("g_guid", PlayerGuid);
            SetUserProperty("g_gems", Gems);
            SetUserProperty("g_d_power", DrawnObject.GetCampZuviviPower());
            SetUserProperty("g_total_stars", LevelDataManager.TotalStarsEarned);
            SetUserProperty("g_unlock_levels", UnlockedLevels);
            // Both figures are read once, so the two properties and the average below rest on the
            // same numbers.
            var (purchases, paid) = (InnerMetrics.NumPurchasesMade, InnerMetrics.TotalPurchasePrice);
            SetUserProperty("all_pay_num", purchases);
            SetUserProperty("all_payment", paid);
            SetUserProperty("g_home_healland", Level.TryGetCampHealLand());
            SetUserProperty("g_total_score", Level.TryGetCampHighScore());
            // The first test also prevents a division by zero. No purchases give 0, 2 purchases
            // for 10 in total give 5, and 2 purchases with a total of 0 give 0.99.
            SetUserProperty(
                "avg_order_price",
                purchases < 1 ? 0f
                    : paid > 0 ? paid / purchases
                    : LowestPrice
            );
        }
        catch (Exception error)
        {
            Report(error, "OnEnterCampSetUserPropertys error!");
        }
    }

    /// <summary>
    /// The history figures supply their own field names, so the fields of this event depend on what
    /// UserDayAction lists.
    /// </summary>
    public static void login_completed() =>
        Send(
            "login_completed",
            e =>
                e.Add("payMade", InnerMetrics.NumPurchasesMade)
                    .Add("payUsd", InnerMetrics.TotalPurchasePrice)
                    .Add("lookAd", InnerMetrics.NumAdsWatched)
                    .Common()
                    .AddEach(UserDayAction.HistoryFigures, (figure, _) => e.Add(figure.Name, figure.Value)),
            "[login_completed] error!"
        );

    public static void save_user_attribute()
    {
        try
        {
            // An AnalyticsEvent serves here only as a container for fields: its Data is written as
            // JSON and handed to the SDK, with no event name.
            NorvikSdk.SaveUserAttribute(
                Json.Write(
                    new AnalyticsEvent()
                        .Common()
                        .Add("language", LanguageManager.CurrentLanguageCode)
                        .Add("all_paytimes", InnerMetrics.NumPurchasesMade)
                        .Add("all_payment", InnerMetrics.TotalPurchasePrice)
                        .Data
                )
            );
        }
        catch (Exception error)
        {
            Report(error, "SaveUserAttribute error!");
        }
    }

    /// <summary>
    /// Values pass through AnalyticsEvent.Text, so the SDK receives text whatever type is given.
    /// Errors are not caught here but left to the caller.
    /// </summary>
    internal static void SetUserProperty(string name, object value) => NorvikSdk.SetUserProperty(name, AnalyticsEvent.Text(value));
}
