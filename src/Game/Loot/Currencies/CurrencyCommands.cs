/*
 * Lets the console change a currency through Currencies.UpdateCurrencyAmount, passing the amount
 * on unchecked.
 */
namespace Zuvivi.Loot;

internal static class CurrencyCommands
{
    [Command("give", "give Emblems 500: adds to a currency")]
    internal static void Give(CurrencyID currency, int amount) => Currencies.UpdateCurrencyAmount(currency, amount, "console");
}
