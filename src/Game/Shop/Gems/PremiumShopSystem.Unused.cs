namespace Zuvivi.Shop;

// The game itself doesn't call these.
public sealed partial class PremiumShopSystem
{
    public void ForceReloadPermanentCardData()
    {
        HasLoaded_PermanentCardData = false;
        RefreshShowMainPanelTip();
    }

    public bool HasCollectedPermanentCardToday(string saveID) =>
        NetworkHelper.isGetServerSuccess
        && FindCard(saveID) is { isBuyPermanentCard: true } card
        && !Since.IsNewDay(card.lastCollectedDateTime);

    public bool HasPaidPermanentCardInAll() => CardIds.Any(HasPaidPermanentCard);

    public bool CanCollectPermanentCardTodayInAll() =>
        NetworkHelper.isGetServerSuccess && CardIds.Any(id => HasPaidPermanentCard(id) && !HasCollectedPermanentCardToday(id));

    public bool TryGiveTodayGemsReward(string saveID)
    {
        if (!NetworkHelper.isGetServerSuccess || FindCard(saveID) is not { gemsPerDay: > 0 } card || HasCollectedPermanentCardToday(saveID))
            return false;
        using var save = QVSaveLoad.Together();
        Currencies.UpdateCurrencyAmount(CurrencyID.Premium, card.gemsPerDay, "getTodayGemsReward_" + saveID);
        Store(card with { lastCollectedDateTime = TimeUtils.UtcNow, totalCollectedDays = card.totalCollectedDays + 1 });
        RefreshShowMainPanelTip();
        return true;
    }
}
