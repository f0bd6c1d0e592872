/*
 * Holds what was bought and unlocked in the shops and writes it as bytes in a full form, with an
 * int as format number, and a compact one, with a single signed byte. Both pass through
 * WriteFields and ReadFields, which must keep the same order. Besides the number, the forms differ
 * in how nested records are written and in the buy times, which only the full form has. The player
 * record embeds the shop through Write and the reader constructor, so it uses the full form even
 * in its own compact one.
 */
namespace Zuvivi.Player;

/// <summary>The save record of what the player has bought and unlocked in the shops.</summary>
public sealed partial class SaveData_Shop : ISyncObject, IMMKVByteStream
{
    /// <summary>
    /// Shared by both forms. It must not pass 127, the most that the signed byte in WriteStream can
    /// hold.
    /// </summary>
    public const int Format = 16;

    /// <summary>
    /// This list and the next may be null, which Export takes as a reason to leave out the key.
    /// </summary>
    public List<string>? UnlocksActivatedByPlayer;
    public List<string>? HardCoinIDsPurchased;
    public SaveData_DailyPass? m_dailyPass;
    public bool DidPurchasePremiumLand;
    public bool DidPurchaseStarterPack;
    public List<string> EventTimedOffersPurchased = [];
    public List<string> PurchasedTimedBundleChests = [];
    public List<string> PurchasedProgressionDupes = [];
    public List<SaveData_TimedShopEntry> SmartTimedShopEntries = [];
    public bool DidPurchasePremiumLand2;
    public bool DidPurchasePremiumLand3;
    public List<SaveData_ShopLimitedItem> ShopLimitedItems = [];
    public List<SaveData_ShopTimeCountdown> ShopTimeCountdownItems = [];

    /// <summary>When each pack was bought last, by save ids.</summary>
    public Dictionary<string, SaveData_ShopBuyInfo> lastBuyDataTimeDict = [];

    /// <summary>Notes of all kinds: a key, "_|_" and a value.</summary>
    public List<string> AllKindSaveData = [];

    public string? lastTimeShopRefreshTime;
    public string? lastChestShopRefreshTime;

    public SaveData_Shop() { }

    public SaveData_Shop(QVBinaryReader reader) => Read(reader);

    public SaveData_Shop(QVSyncObject sync) => Import(sync);

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        WriteFields(writer, isCompact: false);
    }

    /// <summary>
    /// The number is read while the arguments are evaluated, so the reader already stands at the
    /// first field when ReadFields starts. ReadStream relies on the same order, with one byte.
    /// </summary>
    public void Read(QVBinaryReader reader) => ReadFields(reader, reader.Read<int>(), isCompact: false);

    public void WriteStream(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        WriteFields(writer, isCompact: true);
    }

    public void ReadStream(QVBinaryReader reader) => ReadFields(reader, reader.Read<sbyte>(), isCompact: true);

    /// <summary>
    /// Writes the newest layout only. A new field belongs at the end, with a higher Format and a
    /// new test in ReadFields, as older data stops where its format ended.
    /// </summary>
    private void WriteFields(QVBinaryWriter writer, bool isCompact)
    {
        writer.WriteTexts(UnlocksActivatedByPlayer);
        writer.WriteTexts(HardCoinIDsPurchased);
        writer.Write(m_dailyPass is not null);
        if (m_dailyPass is not null)
            writer.Write(m_dailyPass, isCompact);
        writer.Write(DidPurchasePremiumLand);
        writer.Write(DidPurchaseStarterPack);
        writer.WriteTexts(EventTimedOffersPurchased);
        writer.WriteTexts(PurchasedTimedBundleChests);
        writer.WriteTexts(PurchasedProgressionDupes);
        writer.WriteRecords(SmartTimedShopEntries, isCompact);
        writer.Write(DidPurchasePremiumLand2);
        writer.Write(DidPurchasePremiumLand3);
        writer.WriteRecords(ShopLimitedItems, isCompact);
        // The compact form leaves no mark for the missing buy times: the notes follow the limited
        // items directly, and ReadFields has to skip the same block.
        if (!isCompact)
            WriteBuyTimes(writer);
        writer.WriteTexts(AllKindSaveData);
        writer.Write(lastTimeShopRefreshTime);
        writer.WriteRecords(ShopTimeCountdownItems, isCompact);
        writer.Write(lastChestShopRefreshTime);
    }

    // Each format added fields behind those of the one before.
    private void ReadFields(QVBinaryReader reader, int format, bool isCompact)
    {
        // Made before the tests, so that data of format 1, which ends after the unlocks, still
        // gives empty lists here and not null.
        HardCoinIDsPurchased = [];
        EventTimedOffersPurchased = [];
        // The tests build on one another: format 5 reads up to DidPurchaseStarterPack and stops,
        // and 16 reads everything. A number above 16 is read as if it were 16.
        if (format >= 1)
            reader.ReadTexts(UnlocksActivatedByPlayer = []);
        if (format >= 2)
            reader.ReadTexts(HardCoinIDsPurchased);
        // The order of the two conditions matters: the flag is read only from format 3 on. In
        // older data that byte would belong to something else.
        if (format >= 3 && reader.Read<bool>())
            m_dailyPass = reader.ReadRecord<SaveData_DailyPass>(isCompact);
        if (format >= 4)
            DidPurchasePremiumLand = reader.Read<bool>();
        if (format >= 5)
            DidPurchaseStarterPack = reader.Read<bool>();
        if (format >= 6)
            reader.ReadTexts(EventTimedOffersPurchased);
        if (format >= 7)
            reader.ReadTexts(PurchasedTimedBundleChests);
        if (format >= 8)
            reader.ReadTexts(PurchasedProgressionDupes);
        if (format >= 9)
            SmartTimedShopEntries = reader.ReadRecords<SaveData_TimedShopEntry>(isCompact);
        if (format >= 10)
            (DidPurchasePremiumLand2, DidPurchasePremiumLand3) = (reader.Read<bool>(), reader.Read<bool>());
        if (format >= 11)
            ShopLimitedItems = reader.ReadRecords<SaveData_ShopLimitedItem>(isCompact);
        // Buy times came with format 12, but a compact stream of any format has none. The
        // dictionary then keeps what it had.
        if (format >= 12 && !isCompact)
            ReadBuyTimes(reader);
        if (format >= 13)
            reader.ReadTexts(AllKindSaveData);
        if (format >= 14)
            lastTimeShopRefreshTime = reader.Read<string>();
        if (format >= 15)
            ShopTimeCountdownItems = reader.ReadRecords<SaveData_ShopTimeCountdown>(isCompact);
        if (format >= 16)
            lastChestShopRefreshTime = reader.Read<string>();
    }

    private void WriteBuyTimes(QVBinaryWriter writer)
    {
        writer.Write(lastBuyDataTimeDict.Count);
        // Only the values are written, not the keys, so each info must carry the saveID under
        // which it is to be found again.
        foreach (var info in lastBuyDataTimeDict.Values)
            info.Write(writer);
    }

    private void ReadBuyTimes(QVBinaryReader reader)
    {
        // Cleared first, so the stored entries replace the old ones and do not mix with them. A
        // count of 0 thus leaves the dictionary empty.
        lastBuyDataTimeDict.Clear();
        for (int count = reader.ReadCount(); count > 0; count--)
        {
            var info = new SaveData_ShopBuyInfo(reader);
            // Files the entry under its own saveID; a repeated id replaces the earlier entry and
            // does not throw, as Add would.
            lastBuyDataTimeDict[info.saveID] = info;
        }
    }
}
