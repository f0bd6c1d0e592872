namespace Zuvivi.Player;

/// <summary>What the player owns of each currency.</summary>
[Pending]
public static partial class Currencies
{
    public static int GetCurrencyAmount(CurrencyID currency) => 0;

    public static int GetCurrencyCaps(CurrencyID currency) => 0;

    public static bool CanAfford(CurrencyID currency, int cost) => true;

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
