/*
 * Carries the player's counters, flags and time stamps between memory and two stored shapes: a
 * keyed sync object and a positional binary record. Export and Import are the keyed pair, and each
 * value must use the same key in both. WriteFields and ReadFields are the binary pair, where no
 * names are stored, so both must handle the fields in the same order and under the same
 * conditions. The binary form grew by appending, and ReadFields stops at the point where an older
 * format ends. Both binary methods also take a compact flag, which leaves out two stamps and
 * changes how the others are encoded.
 */
using Keys = Zuvivi.Player.SyncData_InnerMetrics.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of the player's lifetime counters, time stamps and milestone marks.</summary>
public sealed partial class SaveData_InnerMetrics : VersionedRecord, ISyncObject
{
    // 2  the ad dialog's time     5  a reserved number     8  the dollar total
    // 3  whole dollars            6  more milestones       9  full-screen ads
    // 4  milestones               7  chests for gems      10  boat and bottle
    public const int Format = 10;

    public int GemsSpent;
    public int GemsPurchased;
    public int NumPurchasesMade;
    public int NumAdsWatched;
    public int NumInterstitialWatched;

    /// <summary>In dollars.</summary>
    public float TotalPurchasePrice;

    /// <summary>
    /// Starts as true, so metrics stay on when a record of a format below 1 makes ReadFields return
    /// before it reads anything.
    /// </summary>
    public bool MetricsOn = true;
    public TimeStamp TimeStamp_FirstSession = new();
    /// <summary>
    /// Unlike the other stamps this one may be null. Export then leaves out its key, and the full
    /// binary form holds it only when NumPurchasesMade is above 0.
    /// </summary>
    public TimeStamp? TimeStamp_MostRecentSpend;
    public TimeStamp TimeStamp_MostRecentAdDialog = new();

    /// <summary>The earliest time at which the boat may come again.</summary>
    public TimeStamp TimeStamp_BoatExpireEnd = new();

    public TimeStamp TimeStamp_BottleExpireEnd = new();
    /// <summary>
    /// Present in the binary form since format 3, while TotalPurchasePrice came with format 8. A
    /// record of format 3 to 7 therefore fills this field and leaves the price as it was.
    /// </summary>
    public int DollarsSpent;
    public bool eventSentLevel1Complete;
    public bool eventSentLevel5Complete;
    public bool eventSentLevel10Complete;
    public bool eventSentLevel20Complete;
    public bool eventSentLevel30Complete;
    public bool eventSentLevel100Complete;
    public bool eventSentFirstPurchase;
    public bool eventSentDay7;
    public bool eventSentDay30;
    public bool eventSentHomeUnlocked;
    public int chestOpenWithGem;
    public bool eventSent5PlusChestsOpenedWithGem;
    public bool eventSent7PlusChestsOpenedWithGem;

    // Saved and loaded, but otherwise unused.
    private bool reservedFlag;
    private int reservedNumber;

    public SaveData_InnerMetrics() { }

    /// <summary>
    /// Field initialisers run before this body, so whatever an older record doesn't contain keeps
    /// its starting value.
    /// </summary>
    public SaveData_InnerMetrics(QVBinaryReader reader) => Read(reader);

    public static string SaveFileName => QVSaveLoad.METRICS + ".txt";

    /// <summary>
    /// Builds a new sync object from the current fields. Plain values are set directly under their
    /// keys, and each stamp is first turned into its own save record and then nested as a sync
    /// object.
    /// </summary>
    public QVSyncObject Export()
    {
        var sync = new SyncData_InnerMetrics();
        sync.SetValue(Keys.GemsSpent, GemsSpent);
        sync.SetValue(Keys.GemsPurchased, GemsPurchased);
        sync.SetValue(Keys.NumPurchasesMade, NumPurchasesMade);
        sync.SetValue(Keys.NumAdsWatched, NumAdsWatched);
        sync.SetValue(Keys.MetricsOn, MetricsOn);
        sync.SetValue(Keys.DollarsSpent, DollarsSpent);
        // The key's name differs from the field's. Import reads the flag back under this same key,
        // so the two lines must change together.
        sync.SetValue(Keys.HasEverFailedIapVerification, reservedFlag);
        sync.SetValue(Keys.EventSentLevel10Complete, eventSentLevel10Complete);
        sync.SetValue(Keys.EventSentLevel20Complete, eventSentLevel20Complete);
        sync.SetValue(Keys.EventSentLevel30Complete, eventSentLevel30Complete);
        sync.SetValue(Keys.EventSentLevel100Complete, eventSentLevel100Complete);
        sync.SetValue(Keys.EventSentFirstPurchase, eventSentFirstPurchase);
        sync.SetValue(Keys.EventSentDay30, eventSentDay30);
        sync.SetValue(Keys.EventSentDay7, eventSentDay7);
        // This number too is stored under a key with a different name, which Import repeats.
        sync.SetValue(Keys.DollarsSpentVerified, reservedNumber);
        sync.SetValue(Keys.EventSentLevel1Complete, eventSentLevel1Complete);
        sync.SetValue(Keys.EventSentLevel5Complete, eventSentLevel5Complete);
        sync.SetValue(Keys.EventSentHomeUnlocked, eventSentHomeUnlocked);
        sync.SetValue(Keys.ChestOpenWithGem, chestOpenWithGem);
        sync.SetValue(Keys.EventSent5PlusChestsOpenedWithGem, eventSent5PlusChestsOpenedWithGem);
        sync.SetValue(Keys.EventSent7PlusChestsOpenedWithGem, eventSent7PlusChestsOpenedWithGem);
        sync.SetValue(Keys.TotalPurchasePrice, TotalPurchasePrice);
        sync.SetValue(Keys.NumInterstitialWatched, NumInterstitialWatched);
        sync.TakeOver(Keys.TimeStampFirstSession, TimeStamp_FirstSession.GetSaveDataObject().Export());
        // A missing key stands for "no stamp"; ImportStamp turns it into null again.
        if (TimeStamp_MostRecentSpend is not null)
            sync.TakeOver(Keys.TimeStampMostRecentSpend, TimeStamp_MostRecentSpend.GetSaveDataObject().Export());
        sync.TakeOver(Keys.TimeStampMostRecentAdDialog, TimeStamp_MostRecentAdDialog.GetSaveDataObject().Export());
        sync.TakeOver(Keys.TimeStamp_BoatExpireEnd, TimeStamp_BoatExpireEnd.GetSaveDataObject().Export());
        sync.TakeOver(Keys.TimeStamp_BottleExpireEnd, TimeStamp_BottleExpireEnd.GetSaveDataObject().Export());
        return sync;
    }

    /// <summary>
    /// Overwrites the counters and flags with what the getters return, but replaces a stamp only if
    /// the sync object holds a non-empty one.
    /// </summary>
    public void Import(QVSyncObject sync)
    {
        GemsSpent = sync.GetInt(Keys.GemsSpent);
        GemsPurchased = sync.GetInt(Keys.GemsPurchased);
        NumPurchasesMade = sync.GetInt(Keys.NumPurchasesMade);
        NumAdsWatched = sync.GetInt(Keys.NumAdsWatched);
        MetricsOn = sync.GetBool(Keys.MetricsOn);
        DollarsSpent = sync.GetInt(Keys.DollarsSpent);
        reservedFlag = sync.GetBool(Keys.HasEverFailedIapVerification);
        eventSentLevel10Complete = sync.GetBool(Keys.EventSentLevel10Complete);
        eventSentLevel20Complete = sync.GetBool(Keys.EventSentLevel20Complete);
        eventSentLevel30Complete = sync.GetBool(Keys.EventSentLevel30Complete);
        eventSentLevel100Complete = sync.GetBool(Keys.EventSentLevel100Complete);
        eventSentFirstPurchase = sync.GetBool(Keys.EventSentFirstPurchase);
        eventSentDay30 = sync.GetBool(Keys.EventSentDay30);
        eventSentDay7 = sync.GetBool(Keys.EventSentDay7);
        reservedNumber = sync.GetInt(Keys.DollarsSpentVerified);
        eventSentLevel1Complete = sync.GetBool(Keys.EventSentLevel1Complete);
        eventSentLevel5Complete = sync.GetBool(Keys.EventSentLevel5Complete);
        eventSentHomeUnlocked = sync.GetBool(Keys.EventSentHomeUnlocked);
        chestOpenWithGem = sync.GetInt(Keys.ChestOpenWithGem);
        eventSent5PlusChestsOpenedWithGem = sync.GetBool(Keys.EventSent5PlusChestsOpenedWithGem);
        eventSent7PlusChestsOpenedWithGem = sync.GetBool(Keys.EventSent7PlusChestsOpenedWithGem);
        TotalPurchasePrice = sync.GetFloat(Keys.TotalPurchasePrice);
        NumInterstitialWatched = sync.GetInt(Keys.NumInterstitialWatched);
        TimeStamp_FirstSession = ImportStamp(sync, Keys.TimeStampFirstSession) ?? TimeStamp_FirstSession;
        // The fallback keeps the stamp this record already has. Importing data without the key
        // into a record with a stamp therefore doesn't clear it, and the result is null only if
        // the field was null before.
        TimeStamp_MostRecentSpend = ImportStamp(sync, Keys.TimeStampMostRecentSpend) ?? TimeStamp_MostRecentSpend;
        TimeStamp_MostRecentAdDialog = ImportStamp(sync, Keys.TimeStampMostRecentAdDialog) ?? TimeStamp_MostRecentAdDialog;
        TimeStamp_BoatExpireEnd = ImportStamp(sync, Keys.TimeStamp_BoatExpireEnd) ?? TimeStamp_BoatExpireEnd;
        TimeStamp_BottleExpireEnd = ImportStamp(sync, Keys.TimeStamp_BottleExpireEnd) ?? TimeStamp_BottleExpireEnd;
    }

    /// <summary>
    /// Returns null both for a missing key and for an empty nested object, so that callers can keep
    /// their present stamp with a single ?? instead of building one from no data.
    /// </summary>
    private static TimeStamp? ImportStamp(QVSyncObject sync, Keys key) =>
        sync.TryGetNested(key, out var stamp) && !stamp.IsEmpty() ? new TimeStamp(new SaveData_TimeStamp(stamp)) : null;

    /// <summary>
    /// Reads one stamp in the encoding that matches the record: the full form through the TimeStamp
    /// constructor, the compact form through Restore on a save object. Using the wrong one would
    /// misread the stamp and shift every field after it.
    /// </summary>
    private static TimeStamp ReadStamp(QVBinaryReader reader, bool isCompact)
    {
        if (!isCompact)
            return new TimeStamp(reader);
        // A compact stamp without a format leaves the present time.
        var stamp = TimeStamp.Current.GetSaveDataObject();
        // Restore fills the save object made from the current time, which is why that object has
        // to exist before anything is read.
        stamp.Restore(reader);
        return new TimeStamp(stamp);
    }

    /// <summary>
    /// Has to equal the highest format that ReadFields tests for, now 10. To add a field, raise
    /// Format, write the field at the end of WriteFields and read it behind a new check at the end
    /// of ReadFields.
    /// </summary>
    protected override int CurrentFormat => Format;

    // The compact form lacks the times of the last purchase and the last ad dialog.
    protected override void WriteFields(QVBinaryWriter writer, bool isCompact)
    {
        // From here to the end the order is the file layout. Moving, removing or inserting a line
        // makes existing records unreadable from that position on.
        writer.Write(GemsSpent);
        writer.Write(GemsPurchased);
        writer.Write(NumPurchasesMade);
        writer.Write(NumAdsWatched);
        writer.Write(MetricsOn);
        writer.Write(TimeStamp_FirstSession.GetSaveDataObject(), isCompact);
        if (!isCompact)
        {
            // ReadFields has no marker for this stamp and decides by NumPurchasesMade alone, so a
            // stamp must follow whenever that count is above 0. If it is null, for example after
            // an import without the key, one is created here and stays in the field. With a count
            // of 0 nothing is written, even if a stamp exists.
            if (NumPurchasesMade > 0)
                (TimeStamp_MostRecentSpend ??= new()).Write(writer);
            TimeStamp_MostRecentAdDialog.Write(writer);
        }
        writer.Write(DollarsSpent);
        // The reserved flag must keep its place, since ReadFields expects it between the dollars
        // and the level flags.
        writer.Write(reservedFlag);
        writer.Write(eventSentLevel10Complete);
        writer.Write(eventSentLevel20Complete);
        writer.Write(eventSentLevel30Complete);
        writer.Write(eventSentLevel100Complete);
        writer.Write(eventSentFirstPurchase);
        writer.Write(eventSentDay30);
        writer.Write(eventSentDay7);
        writer.Write(reservedNumber);
        writer.Write(eventSentLevel1Complete);
        writer.Write(eventSentLevel5Complete);
        writer.Write(eventSentHomeUnlocked);
        writer.Write(chestOpenWithGem);
        writer.Write(eventSent5PlusChestsOpenedWithGem);
        writer.Write(eventSent7PlusChestsOpenedWithGem);
        writer.Write(TotalPurchasePrice);
        writer.Write(NumInterstitialWatched);
        writer.Write(TimeStamp_BoatExpireEnd.GetSaveDataObject(), isCompact);
        writer.Write(TimeStamp_BottleExpireEnd.GetSaveDataObject(), isCompact);
    }

    protected override void ReadFields(QVBinaryReader reader, int format, bool isCompact)
    {
        // Each early return leaves the remaining fields untouched. With format 5, reading goes on
        // through reservedNumber and stops at the check for 6, so the level 1 flag and all that
        // follows keep their values.
        if (format < 1)
            return;
        GemsSpent = reader.Read<int>();
        GemsPurchased = reader.Read<int>();
        NumPurchasesMade = reader.Read<int>();
        NumAdsWatched = reader.Read<int>();
        MetricsOn = reader.Read<bool>();
        TimeStamp_FirstSession = ReadStamp(reader, isCompact);
        // This depends on NumPurchasesMade having been read a few lines above; testing it earlier
        // would use the old count.
        if (!isCompact && NumPurchasesMade > 0)
            TimeStamp_MostRecentSpend = new TimeStamp(reader);
        // A full record of format 1 goes straight from the purchase stamp to its end, so reading a
        // dialog stamp there would run past its data.
        if (!isCompact && format >= 2)
            TimeStamp_MostRecentAdDialog = new TimeStamp(reader);
        if (format < 3)
            return;
        DollarsSpent = reader.Read<int>();
        reservedFlag = reader.Read<bool>();
        if (format < 4)
            return;
        eventSentLevel10Complete = reader.Read<bool>();
        eventSentLevel20Complete = reader.Read<bool>();
        eventSentLevel30Complete = reader.Read<bool>();
        eventSentLevel100Complete = reader.Read<bool>();
        eventSentFirstPurchase = reader.Read<bool>();
        eventSentDay30 = reader.Read<bool>();
        eventSentDay7 = reader.Read<bool>();
        if (format < 5)
            return;
        reservedNumber = reader.Read<int>();
        if (format < 6)
            return;
        eventSentLevel1Complete = reader.Read<bool>();
        eventSentLevel5Complete = reader.Read<bool>();
        eventSentHomeUnlocked = reader.Read<bool>();
        if (format < 7)
            return;
        chestOpenWithGem = reader.Read<int>();
        eventSent5PlusChestsOpenedWithGem = reader.Read<bool>();
        eventSent7PlusChestsOpenedWithGem = reader.Read<bool>();
        if (format < 8)
            return;
        TotalPurchasePrice = reader.Read<float>();
        if (format < 9)
            return;
        NumInterstitialWatched = reader.Read<int>();
        if (format < 10)
            return;
        // Both stamps arrived with format 10 and are in the compact form as well, so only their
        // encoding depends on isCompact.
        TimeStamp_BoatExpireEnd = ReadStamp(reader, isCompact);
        TimeStamp_BottleExpireEnd = ReadStamp(reader, isCompact);
    }
}
