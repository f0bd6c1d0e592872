namespace Zuvivi.Scenes;

/// <summary>The four tabs of the coin shop, the day's goods on the HUD, and the chances of a chest.</summary>
internal static class CoinShopScenes
{
    [Scene("shop-today")]
    public static void Today() => Open(Component_UberShop.TimedTab);

    [Scene("shop-eggs")]
    public static void Eggs() => Open(Component_UberShop.EggTab);

    [Scene("shop-chests")]
    public static void Chests() => Open(Component_UberShop.ChestTab);

    [Scene("shop-build")]
    public static void Build() => Open(Component_UberShop.BuildTab);

    [Scene("shop-hud")]
    public static void Hud()
    {
        Stock();
        CommonUISystem.Instance!.TryRefreshIconTimeShop();
    }

    [Scene("loot-chances")]
    public static void Chances()
    {
        var chest = MatchObjectDefinition.GetDefinition("Treasure_Chest")!;
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Scrollable1Button(chest.Name, Component_LootInfoButton.GetObjectLootInfo(chest))
        );
    }

    [Scene("confirm-sale", Backdrop.Garden)]
    public static void Sale()
    {
        var now = TimeUtils.UtcNow;
        OpenBoxManager.Instance.currentOBConfig = new(now, now.AddDays(2), 0.7f);
        var chest = MatchObjectDefinition.GetDefinition("Treasure_Chest")!;
        UIManager.Show(
            ModalDialogDefinition.Presets.PurchaseConfirmation(
                LocalizedText.Get("Script/UnlockAsk"),
                LocalizedText.Get("Script/Dialog_ConfirmUnlock_Body").Replace("{0}", chest.Name),
                CurrencyID.Premium,
                25,
                false,
                chest,
                true,
                null,
                null,
                guidString: "1"
            )
        );
    }

    private static void Open(int tab)
    {
        Stock();
        UberShopSystem.OpenUberShop(tab);
    }

    // A player of some days: 20 stars, two rare breeds known, one good of the day sold out.
    private static void Stock()
    {
        Game.DailyQuestManager!.Enable();
        Session.Of<LevelDataManager.State>().TotalLevelStarsEarned = 20;
        foreach (string egg in (string[])["Zuvivi_Butterfly_0", "Zuvivi_Pegasus_0"])
            MatchObjectDefinition.GetDefinition(egg)!.m_discoveryState = DiscoveryItemStateID.Discovered;
        foreach (
            var (currency, amount) in (ReadOnlySpan<(CurrencyID, int)>)
                [(CurrencyID.Emblems, 180), (CurrencyID.Stone, 75), (CurrencyID.Premium, 42)]
        )
            Currencies.UpdateCurrencyAmount(currency, amount - Currencies.GetCurrencyAmount(currency), "");
        var sold = ShopSaveManager.SmartTimedShopEntries[1];
        sold.m_timesPurchased = sold.m_saleLimit;
    }
}
