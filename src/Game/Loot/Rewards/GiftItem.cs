namespace Zuvivi.Loot;

/// <summary>One gift of a mail: a currency, a special name or an item, and how many.</summary>
public sealed class GiftItem(string? name, int num)
{
    /// <summary>Its count is a month.</summary>
    public const string BattlePass = "battlepass";

    /// <summary>Its count is the billing id of a pack.</summary>
    public const string RetryBilling = "retrybilling";

    /// <summary>Makes an event mail claimable, and gives nothing.</summary>
    public const string DefaultGift = "mailDefaultGift";

    public string name { get; } = GameUtil.CheckSpecialName(name ?? "");

    public int num { get; } = num;

    /// <summary>The item that shows the gift.</summary>
    public string GetItemName() =>
        name switch
        {
            "gems" => UIUtil.GetCurrencyTemplateByCurrencyID(CurrencyID.Premium),
            "gold" => UIUtil.GetCurrencyTemplateByCurrencyID(CurrencyID.Emblems),
            "stone" => UIUtil.GetCurrencyTemplateByCurrencyID(CurrencyID.Stone),
            "energy" => UIUtil.GetCurrencyTemplateByCurrencyID(CurrencyID.Energy),
            _ => name,
        };

    /// <summary>The sprite of a gift that no item shows.</summary>
    public string GetPictureName() =>
        name switch
        {
            "gems" => "icon_gem",
            "gold" => "icon_coin",
            "stone" => "icon_brick",
            "energy" => "icon_energy",
            BattlePass => "Icon_GoldPass",
            RetryBilling => "icon_bag",
            "Icon_ElfRaffleTicket" or "HalloweenHammer" => name,
            "DailyQuest_Vip" => "icon_tasks",
            "Card_BpWeekly" => "Icon_WeekGoldPass",
            "Card_GemMonthly" or "Card_ArrangeMonthly" => "icon_calendar",
            _ => name.StartsWith("premiumland", StringComparison.Ordinal) ? "icon_map" : DefaultGift,
        };
}
