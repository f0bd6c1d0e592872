namespace Zuvivi.Tests.Cloud;

/// <summary>The progress that the cloud copy carries, as text to compare.</summary>
internal static class CampSnapshot
{
    public static string Take() =>
        string.Join(
            '\n',
            [
                $"{Level.TryGetCampHighScore()} points, {Currencies.Emblems} coins, {Currencies.Premium} gems, {LevelDataManager.GetNumLevelsWon()} levels",
                $"{Game.CurrentLevel?.LeafPoints} leaves, {FogMap.GetLeafMapUnlockedCellCount()} areas of season land",
                $"{LevelDataManager.TotalStarsEarned} stars, room for {Currencies.GetCurrencyCaps(CurrencyID.Emblems)} coins and {Currencies.GetCurrencyCaps(CurrencyID.Stone)} stone",
                string.Join(
                    ' ',
                    VictoryChestManager
                        .chestsInventory.Select(static slot => slot.ToSaveData())
                        .Select(static chest => (chest.m_chestTemplateName, chest.m_hasStartedUnlocking))
                ),
                // The timed shop goes by the day of its stamp. The time of day is pulled back here, since every run's clock starts at the same moment.
                System.Text.RegularExpressions.Regex.Replace(
                    CarriedShopRecord().Export().WriteToJson().Replace("null", "\"\""),
                    @" \d\d:\d\d:\d\dZ",
                    ""
                ),
                PermaCostIncManager.GetSaveDataObject()?.Export().WriteToJson() ?? "",
                string.Join(' ', SaveData_ObjectDefState.GetSaveDataObject().m_discoveredItems.Order()),
                QVSaveLoad.LoadZuviviBook()?.Export().WriteToJson() ?? "",
                string.Join(' ', TomeTip.GetSaveDataObject().m_tipsShownBefore.Order()),
                .. DrawnObject
                    .GetAllDrawnObjects()
                    .Where(static item => !item.InFog && item.ShouldSave())
                    .Select(static item => $"{item.GetTemplateName} {item.m_metaCell?.Anchor?.UniqueCellID} {item.HP}")
                    .Order(),
            ]
        );

    // The shop's document has no field for which packs were bought, or when.
    private static SaveData_Shop CarriedShopRecord()
    {
        var record = ShopSaveManager.GetSaveDataObject();
        (record.HardCoinIDsPurchased, record.lastBuyDataTimeDict) = ([], []);
        return record;
    }
}
