namespace Zuvivi.Hud;

/// <summary>
/// The offer of a won level, until the player has chosen from it. His part in it is saved with his gems: when the game ends before the
/// choice, what is free comes home, and what ticks have cost is paid back.
/// </summary>
internal static class OpenOffer
{
    private const string WinKey = "BringHome_OfferedWin";
    private const string GemsKey = "BringHome_OpenTicks";
    private const string FreeItemsKey = "BringHome_OpenFreeItems";

    private static int Gems
    {
        get => MyEasySave.Load(GemsKey, 0);
        set => MyEasySave.Save(GemsKey, value);
    }

    private static string[] FreeItems
    {
        get => MyEasySave.Load(FreeItemsKey).Split(',', StringSplitOptions.RemoveEmptyEntries);
        set => MyEasySave.Save(FreeItemsKey, string.Join(',', value));
    }

    /// <summary>Rolls what a win offers. Its victory chest goes into the chest room at once.</summary>
    public static List<BringHomeEntry> Begin(LevelData level)
    {
        var entries = BringHomeOffer.Roll(level, LevelDataManager.GetNumPickAndChooseRewardsAllowed(), DrawnObject.GetCanBringHomeList());
        foreach (var chest in entries.Where(static entry => entry.IsCollected))
            VictoryChestManager.AddNewChestToInventory(chest.Definition.TemplateName);
        FreeItems =
        [
            .. entries
                .Where(static entry => entry.IsFree)
                .SelectMany(static entry => Enumerable.Repeat(entry.Definition.TemplateName, entry.Count)),
        ];
        MyEasySave.Save(WinKey, NameOfWin(level));
        QVSaveLoad.SavePlayerData();
        return entries;
    }

    /// <param name="gems">Negative when a tick is taken back.</param>
    public static void Pay(int gems, string reason)
    {
        Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(CurrencyID.Premium, -gems, reason);
        Gems += gems;
    }

    /// <summary>The choice is final: only now the gems count as spent.</summary>
    public static void Settle()
    {
        int gems = Gems;
        (Gems, FreeItems) = (0, []);
        if (gems > 0)
            Currencies.CountGemsSpent(gems);
    }

    /// <summary>Ends the offer from which the player couldn't choose, if there is one.</summary>
    /// <param name="entered">The level that has loaded. If it was won already, the game may have ended even before the menu.</param>
    public static void GiveUnchosen(Level entered)
    {
        if (
            entered is { LevelComplete: true, Data: { } level }
            && BringHomeOffer.IsMadeBy(level)
            && MyEasySave.Load(WinKey) != NameOfWin(level)
        )
            Begin(level);
        var (gems, items) = (Gems, FreeItems);
        if (gems == 0 && items.Length == 0)
            return;
        using var save = QVSaveLoad.Together();
        if (gems > 0)
            Pay(-gems, "deselectThisItem_all");
        FreeItems = [];
        foreach (var definition in items.Select(MatchObjectDefinition.GetDefinition).OfType<MatchObjectDefinition>())
            GameRewardHelper.DropAtHome(new BringHomeEntry(definition, IsFree: true).MakeRecords().Single(), GameRewardHelper.Tip_Level);
    }

    // The win is counted only after the offer.
    private static string NameOfWin(LevelData level) => $"{level.LevelID} {level.TimesWon}";
}
