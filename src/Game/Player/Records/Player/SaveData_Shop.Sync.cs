/*
 * Turns the shop record into a tree of named values and back. Plain values go under their own
 * keys, and lists of records become trees with the id of each record as its key, built by
 * SetRecords and walked by Records. Import replaces most fields outright, but keeps the daily pass
 * and the buy times that the record already has if the tree lacks them. Unlike the compact byte
 * form, the tree carries the buy times.
 */
using Keys = Zuvivi.Player.SyncData_Shop.Keys;

namespace Zuvivi.Player;

public sealed partial class SaveData_Shop
{
    public QVSyncObject Export()
    {
        var sync = new SyncData_Shop();
        // A null list leaves out its key, while an empty one is still set.
        if (UnlocksActivatedByPlayer is not null)
            sync.SetTexts(Keys.UnlocksActivatedByPlayer, UnlocksActivatedByPlayer);
        if (HardCoinIDsPurchased is not null)
            sync.SetTexts(Keys.HardCoinIDsPurchased, HardCoinIDsPurchased);
        if (m_dailyPass is not null)
            sync.TakeOver(Keys.DailyPass, m_dailyPass.Export());
        sync.SetValue(Keys.DidPurchasePremiumLand, DidPurchasePremiumLand);
        sync.SetValue(Keys.DidPurchaseStarterPack, DidPurchaseStarterPack);
        sync.SetTexts(Keys.EventTimedOffersPurchased, EventTimedOffersPurchased);
        sync.SetTexts(Keys.PurchasedTimedBundleChests, PurchasedTimedBundleChests);
        sync.SetTexts(Keys.PurchasedProgressionDupes, PurchasedProgressionDupes);
        // The last argument picks the key for each entry; the ids must differ within a list, or
        // entries would compete for one key.
        SetRecords(Keys.SmartTimedShopEntries, SmartTimedShopEntries, static entry => entry.m_timedShopId);
        sync.SetValue(Keys.DidPurchasePremiumLand2, DidPurchasePremiumLand2);
        sync.SetValue(Keys.DidPurchasePremiumLand3, DidPurchasePremiumLand3);
        SetRecords(Keys.ShopLimitedItems, ShopLimitedItems, static item => item.m_templateId);
        // Set even when there are no buy times, so that Import finds the key and clears old
        // entries. SetRecords would leave an empty set out.
        var times = new QVSyncObject();
        foreach (var (id, info) in lastBuyDataTimeDict)
            times.TakeOver(id, info.Export());
        sync.TakeOver(Keys.lastBuyDataTimeDict, times);
        // Import takes these notes only from a nested tree under this key; with anything else
        // there, the list becomes empty.
        sync.SetTexts(SyncData_Shop.AllKindSaveData, AllKindSaveData);
        sync.SetValue(SyncData_Shop.LastTimeShopRefreshTime, lastTimeShopRefreshTime);
        SetRecords(SyncData_Shop.ShopTimeCountdownItems, ShopTimeCountdownItems, static item => item.m_templateId);
        sync.SetValue(SyncData_Shop.LastChestShopRefreshTime, lastChestShopRefreshTime);
        return sync;

        // Leaves out the key of an empty list. The tree is filled first and then handed to the
        // outer one.
        void SetRecords<T>(Keys key, List<T> records, Func<T, string> id)
            where T : ISyncObject
        {
            if (records.Count == 0)
                return;
            var tree = new QVSyncObject();
            foreach (var record in records)
                tree.TakeOver(id(record), record.Export());
            sync.TakeOver(key, tree);
        }
    }

    public void Import(QVSyncObject sync)
    {
        UnlocksActivatedByPlayer = sync.GetTexts(Keys.UnlocksActivatedByPlayer);
        HardCoinIDsPurchased = sync.GetTexts(Keys.HardCoinIDsPurchased);
        // There is no else branch: without a pass in the tree, m_dailyPass stays as it was, which
        // is null in a new record.
        if (sync.TryGetNested(Keys.DailyPass, out var pass))
            m_dailyPass = new SaveData_DailyPass(pass);
        DidPurchasePremiumLand = sync.GetBool(Keys.DidPurchasePremiumLand);
        DidPurchaseStarterPack = sync.GetBool(Keys.DidPurchaseStarterPack);
        EventTimedOffersPurchased = sync.GetTexts(Keys.EventTimedOffersPurchased);
        PurchasedTimedBundleChests = sync.GetTexts(Keys.PurchasedTimedBundleChests);
        PurchasedProgressionDupes = sync.GetTexts(Keys.PurchasedProgressionDupes);
        SmartTimedShopEntries = [.. Records(Keys.SmartTimedShopEntries).Select(entry => new SaveData_TimedShopEntry(entry))];
        DidPurchasePremiumLand2 = sync.GetBool(Keys.DidPurchasePremiumLand2);
        DidPurchasePremiumLand3 = sync.GetBool(Keys.DidPurchasePremiumLand3);
        ShopLimitedItems = [.. Records(Keys.ShopLimitedItems).Select(item => new SaveData_ShopLimitedItem(item))];
        // A missing key leaves the dictionary alone, and a present one replaces it. Empty trees
        // are dropped before a record is made of them. The entries are filed under their own
        // saveID, not under the key from the tree, so of two with the same saveID the last one
        // stays.
        if (sync.HasKey(Keys.lastBuyDataTimeDict))
        {
            lastBuyDataTimeDict.Clear();
            foreach (
                var info in Records(Keys.lastBuyDataTimeDict).Where(info => !info.IsEmpty()).Select(info => new SaveData_ShopBuyInfo(info))
            )
                lastBuyDataTimeDict[info.saveID] = info;
        }
        // Old games kept a bool under this key.
        AllKindSaveData = sync.TryGetNested(SyncData_Shop.AllKindSaveData, out var notes) ? notes.GetStrings() : [];
        lastTimeShopRefreshTime = sync.GetString(SyncData_Shop.LastTimeShopRefreshTime);
        ShopTimeCountdownItems = [.. Records(SyncData_Shop.ShopTimeCountdownItems).Select(item => new SaveData_ShopTimeCountdown(item))];
        lastChestShopRefreshTime = sync.GetString(SyncData_Shop.LastChestShopRefreshTime);

        // Gives the nested trees without their keys, so each record must get its id from its own
        // content.
        IEnumerable<QVSyncObject> Records(Keys key) => sync.GetSyncObjectReference(key).NestedObjects();
    }
}
