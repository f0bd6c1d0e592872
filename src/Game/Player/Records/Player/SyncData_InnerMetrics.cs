/*
 * Numbers the metrics fields, which mix counters, time stamps, amounts of money and flags for
 * events already sent.
 */
namespace Zuvivi.Player;

/// <summary>The keys of the metrics.</summary>
public sealed class SyncData_InnerMetrics : QVSyncObject
{
    /// <summary>
    /// The order is that of the numbers, not of the levels: the flags for levels 20, 30 and 10 are
    /// 10, 11 and 12, and those for levels 1 and 5 are 18 and 19. Sorting them would change their
    /// keys.
    /// </summary>
    public enum Keys
    {
        GemsSpent,
        GemsPurchased,
        NumPurchasesMade,
        NumAdsWatched,
        MetricsOn,
        TimeStampFirstSession,
        TimeStampMostRecentSpend,
        TimeStampMostRecentAdDialog,
        HasEverFailedIapVerification,
        DollarsSpent,
        EventSentLevel20Complete,
        EventSentLevel30Complete,
        EventSentLevel10Complete,
        EventSentLevel100Complete,
        EventSentFirstPurchase,
        EventSentDay30,
        EventSentDay7,
        DollarsSpentVerified,
        EventSentLevel1Complete,
        EventSentLevel5Complete,
        EventSentHomeUnlocked,
        ChestOpenWithGem,
        EventSent5PlusChestsOpenedWithGem,
        EventSent7PlusChestsOpenedWithGem,
        TotalPurchasePrice,
        NumInterstitialWatched,
        TimeStamp_BoatExpireEnd,
        TimeStamp_BottleExpireEnd,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
