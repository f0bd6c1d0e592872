namespace Zuvivi.Player;

public static partial class Currencies
{
    /// <summary>Colour of a price that the player can't pay.</summary>
    public static readonly Color Color_CurrencyTextUnaffordable = new(1, 0.075f, 0.129f);

    /// <summary>The items that stand for the currencies.</summary>
    public static readonly IReadOnlyDictionary<CurrencyID, string> CurrencyIconTemplates = new Dictionary<CurrencyID, string>
    {
        [CurrencyID.Emblems] = "Magic_Coin_Currency_Root",
        [CurrencyID.Stone] = "Stone_Currency_Root",
        [CurrencyID.Premium] = "Premium_Currency_Root",
        [CurrencyID.Energy] = "Energy_Currency_Root",
        [CurrencyID.Life] = "Icon_Currency_Life",
    };
}
