namespace Zuvivi.Stores;

/// <summary>Testers' commands for the subscription cards.</summary>
internal static class PaymentCardCommands
{
    [Command("subscribe", "subscribe GemMonthly: starts a card today; also BpWeekly, ArrangeMonthly")]
    public static void Subscribe(PaymentCardListMgr.PaymentCardType type) => PaymentCardListMgr.Instance.ActiveCard(type);

    [Command("tidy", "tidy: sorts the items on the board")]
    public static void Tidy() => SortItemManager.Instance.SortItem(false);
}
