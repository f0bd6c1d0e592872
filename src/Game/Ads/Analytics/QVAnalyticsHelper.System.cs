/*
 * Reports tutorials, loading and saving, purchase mode, anonymous login, starter energy and ads as
 * analytics events. Load and save events go through CommonOnceLoaded, because they can be sent
 * before the game is loaded. The one piece of state touched here is My.anonymous_state, which
 * limits the anonymous login event.
 */
namespace Zuvivi.Ads;

// The first steps, trouble with loading and saving, settings and ads.
public static partial class QVAnalyticsHelper
{
    /// <summary>
    /// Shared by the two FlyADEvent methods, so their errors carry the same text.
    /// </summary>
    private const string FlyADFailure = "[FlyADEvent] TrackEvent error!";

    /// <summary>
    /// The step is a text here and is sent as step_number, while the tutorial funnel sends a whole
    /// number as step.
    /// </summary>
    public static void SendFirstStepsEvent(string levelId, string tutorialId, string step) =>
        Send("first_steps", e => e.Add("level", levelId).Add("tutorial_id", tutorialId).Add("step_number", step).Common());

    public static void SendTutorialEvent(string level, string item, int step) =>
        Send("tutorial_funnel", e => e.Add("level", level).Add("item", item).Add("step", step).Common());

    public static void Tutorial_Complete() => Send("tutorial_complete", e => e.Common());

    /// <summary>The type is also the event's name.</summary>
    public static void SendLoadEvent(string type, int step) => Send(type, e => e.Add("type", type).Add("step", step).CommonOnceLoaded());

    public static void SendLoadFailedEvent(string levelID) => Send("load_failed", e => e.Add("level", levelID).Common());

    /// <summary>Reports a save error of the given kind.</summary>
    public static void SendSaveEvent(string type) => Send("saveEvent", e => e.Add("type", type).CommonOnceLoaded());

    /// <summary>
    /// The flag is sent as a word: true means purchases are off and is reported as "enabled", which
    /// refers to the mode and not to purchases.
    /// </summary>
    public static void SendNoPurchaseModeEvent(bool noPurchaseModeOn) =>
        Send("disable_purchase_state", e => e.Add("state", noPurchaseModeOn ? "enabled" : "disabled").Common());

    /// <summary>At most once in a run.</summary>
    public static void Anonymous_login(string source)
    {
        // The flag lives outside this class, so other code that sets it also suppresses the event.
        if (My.anonymous_state)
            return;
        // Set before sending, so a send that fails is not tried again by a later call.
        My.anonymous_state = true;
        Send("anonymous_login", e => e.Common().Add("label", source), "[Anonymous_login] error!");
    }

    public static void Freshman_Collected10ElfEnergy(int day, int count)
    {
        const string failure = "[Freshman_Collected10ElfEnergy] TrackEvent error!";
        // Two events go out for one call: this one has a fixed name and mentions neither day nor
        // count.
        Send("ia_starter_freeenergy", e => e.Common(), failure);
        // Day and count are part of the event name and no fields are added: day 2 with count 10
        // gives "InfinityEnergy_Day_2_count_10". Each pair of numbers thus makes an event name of
        // its own.
        Send($"InfinityEnergy_Day_{day}_count_{count}", _ => { }, failure);
    }

    public static void TrackFreshmanEnergyInfo(string action) => SendInfo("freshman_energy_info", e => e.Add("action", action).Common());

    /// <summary>
    /// The enum value is handed to Add as it is, so what is reported follows from the tag and not
    /// from a text chosen here.
    /// </summary>
    public static void TrackAdEvent(AdManager.ADTag adTag) => SendInfo("ad_event", e => e.Add("ad_tag", adTag).Common());

    public static void SendRewardedFunnelEvent(string type, string step) =>
        Send("rewarded_funnel", e => e.Add("rewarded_type", type).Add("step", step).Common());

    public static void FlyADEvent_OpenUIPanel() => Send("b_ad_displayed", e => e.Common(), FlyADFailure);

    public static void FlyADEvent_WatchAD(string type) => Send("b_ad_clicked", e => e.Add("label", type).Common(), FlyADFailure);

    private static void CommonOnceLoaded(this AnalyticsEvent e)
    {
        // Before the game is loaded, the event keeps only the fields its sender added. Calling
        // Common() directly in the load and save events would drop this guard.
        if (Game.IsLoaded)
            e.Common();
    }
}
