namespace Zuvivi.Shop;

// Purchase counts and times of the coin shops' rows.
public static partial class ShopSaveManager
{
    public static SaveData_TimedShopEntry? GetSaveDataForTimedShopDefinition(TimedShopMenu_ItemDefinition row)
    {
        foreach (var entry in SmartTimedShopEntries)
            if (entry.m_timedShopId == row.TimedShopId)
                return entry;
        return null;
    }

    public static SaveData_ShopLimitedItem? GetSaveDataForLimitShopTimesDefinition(ShopMenu_ItemDefinition row) =>
        ShopLimitedItems.Find(record => record.m_templateId == row.TemplateName);

    public static SaveData_ShopTimeCountdown? GetSaveDataForChestShopTimeDefinition(ShopMenu_ItemDefinition row) =>
        ShopTimeCountdownItems.Find(record => record.m_templateId == row.TemplateName);

    public static void PurchaseSmartTimedShopItem(TimedShopMenu_ItemDefinition row)
    {
        GetSaveDataForTimedShopDefinition(row)?.m_timesPurchased += 1;
        QVSaveLoad.SavePlayerData();
    }

    public static void ShopLimitTimesItem(ShopMenu_ItemDefinition row)
    {
        GetSaveDataForLimitShopTimesDefinition(row)?.m_totalPurchased += 1;
        QVSaveLoad.SavePlayerData();
    }

    public static void ShopChestBuyTimeItem(ShopMenu_ItemDefinition row)
    {
        GetSaveDataForChestShopTimeDefinition(row)?.m_timeCountdown = TimeUtils.ToEpochSeconds(Since.Now);
        QVSaveLoad.SavePlayerData();
    }
}
