namespace Zuvivi.Social;

/// <summary>One gift of a mail: a currency, a special name or an item, and how many.</summary>
public sealed class GiftItem(string name, int num)
{
    public string name { get; } = GameUtil.CheckSpecialName(name);

    public int num { get; } = num;

    /// <summary>The item that shows the gift.</summary>
    public string GetItemName() => name switch
    {
        "gems" => UIUtil.GetCurrencyTemplateByCurrencyID(CurrencyID.Premium),
        "gold" => UIUtil.GetCurrencyTemplateByCurrencyID(CurrencyID.Emblems),
        "stone" => UIUtil.GetCurrencyTemplateByCurrencyID(CurrencyID.Stone),
        "energy" => UIUtil.GetCurrencyTemplateByCurrencyID(CurrencyID.Energy),
        _ => name,
    };
}
