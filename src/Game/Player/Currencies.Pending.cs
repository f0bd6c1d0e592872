namespace Zuvivi.Player;

public static partial class Currencies
{
    [Pending] public static bool IsFull(CurrencyID currency) => false;
    [Pending] public static int UpdateCurrencyAmount(CurrencyID currency, int delta, string reason) => 0;
    [Pending] public static void UpdateCurrencyCap(CurrencyID currency, int delta, bool decreaseCurrencyIfCapSinksBelowIt) { }
    [Pending] public static void ShowNotEnoughPremiumCurrency() { }
}
