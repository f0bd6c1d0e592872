namespace Zuvivi.Player;

/// <summary>What the player owns of each currency.</summary>
[Pending]
public static partial class Currencies
{
    public static int GetCurrencyAmount(CurrencyID currency) => 0;

    public static int GetCurrencyCaps(CurrencyID currency) => 0;

    public static bool CanAfford(CurrencyID currency, int cost) => true;

    /// <summary>The same, and tells the player where to get more.</summary>
    public static bool CanAffordOrTip(CurrencyID currency, int cost) => CanAfford(currency, cost);

    public static void Charge(CurrencyID currency, int cost, string reason)
    {
    }

    public static void ShowNotEnoughEnergyDialog(int cost)
    {
    }

    public static void UpdateShopPips()
    {
    }

    public static void UpdateShopBanners()
    {
    }

    [Pending] public static void Init() { }
    [Pending] public static void SetNewGameData() { }
}
