/*
 * Turns a reward's name into a type, the item that stands for it, a count text and a display name.
 * JustifyRewardType sorts the names, and the methods for item, count and display name switch on
 * its answer. A currency's item comes from the table of currency icons, while template rewards are
 * looked up as item definitions.
 */
namespace Zuvivi.Ui;

// How rewards look and are called. A reward is a name and a count; the name is a currency's, a pass's or an item's.
public static partial class UIUtil
{
    /// <summary>
    /// The match is exact and case-sensitive. Whatever isn't listed counts as a template, including
    /// "Gems", an empty name and null.
    /// </summary>
    public static RewardNameType JustifyRewardType(string? name) =>
        name switch
        {
            "gems" or "Premium_Currency_Root" => RewardNameType.Gems,
            "gold" => RewardNameType.Coin,
            "stone" => RewardNameType.Stone,
            "energy" or "Energy_1" or "Icon_Level_Energy" => RewardNameType.Energy,
            "elfenergy" or "Element_UnlimitedElfEnergy_1" or "Element_UnlimitedElfEnergy_2" or "Element_UnlimitedElfEnergy_3" =>
                RewardNameType.ElfInfinityEnergy,
            "Icon_GoldPass" => RewardNameType.Icon_GoldPass,
            "Icon_WeekGoldPass" => RewardNameType.Icon_WeekGoldPass,
            "Icon_EventGoldPass" => RewardNameType.Icon_EventGoldPass,
            "HalloweenHammer" => RewardNameType.HalloweenHammer,
            _ => RewardNameType.Template,
        };

    /// <summary>Finds the item that stands for a reward. True when the reward is that item itself.</summary>
    public static bool IsRewardNameTemplate(string name, out string templateName)
    {
        var type = JustifyRewardType(name);
        // "gold" leads to the Emblems item, and each name for unlimited elf energy to
        // "Elf_Energy_3". Passes and the hammer keep their own name.
        templateName = type switch
        {
            RewardNameType.Gems => GetCurrencyTemplateByCurrencyID(CurrencyID.Premium),
            RewardNameType.Coin => GetCurrencyTemplateByCurrencyID(CurrencyID.Emblems),
            RewardNameType.Stone => GetCurrencyTemplateByCurrencyID(CurrencyID.Stone),
            RewardNameType.Energy => GetCurrencyTemplateByCurrencyID(CurrencyID.Energy),
            RewardNameType.ElfInfinityEnergy => "Elf_Energy_3",
            _ => name,
        };
        // A pass gives false although templateName is its own name.
        return type is RewardNameType.Template or RewardNameType.HalloweenHammer;
    }

    /// <summary>The item that stands for a currency; empty for one without.</summary>
    public static string GetCurrencyTemplateByCurrencyID(CurrencyID currencyID) =>
        Currencies.CurrencyIconTemplates.GetValueOrDefault(currencyID, "");

    /// <summary>The item whose icon shows a reward; an old name leads to the present one.</summary>
    public static string? GetGiftRewardShowTemplateName(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return name;
        // Only the template matters here, so the returned bool is dropped.
        IsRewardNameTemplate(name, out string template);
        // With no definition, or an empty name in it, the template found above is returned as it
        // is.
        return MatchObjectDefinition.GetDefinition(template)?.TemplateName is { Length: > 0 } current ? current : template;
    }

    /// <summary>How much of a reward there is, as its card shows it.</summary>
    public static string GetGiftRewardShowCount(GiftReward giftReward)
    {
        var (name, num) = (giftReward.name ?? "", giftReward.num);
        string count = num < 1 ? "" : NumberText.Of($"x{num}");
        switch (JustifyRewardType(name))
        {
            // The guard also computes the time. Two items with a strength of 299.5 give 2 * 300 =
            // 600 seconds, shown as "0.00:10:00". When the result isn't positive, as for an
            // unknown item, the default case shows the plain count.
            case RewardNameType.Template
                when name.StartsWith("Elf_Energy_", StringComparison.Ordinal) && SecondsOf(name, num) is > 0 and var seconds:
                return GetFormatTime(TimeSpan.FromSeconds(seconds));
            case RewardNameType.Template
                when name.StartsWith("Element_InfiniteEnergy", StringComparison.Ordinal) && SecondsOf(name, num) is > 0 and var seconds:
                return GetTimespanString_OneUnit(TimeSpan.FromSeconds(seconds));
            // Here the count itself is in seconds: 90 gives "0.00:01:30".
            case RewardNameType.ElfInfinityEnergy when num > 0:
                return GetFormatTime(num);
            case RewardNameType.Icon_GoldPass or RewardNameType.Icon_WeekGoldPass or RewardNameType.Icon_EventGoldPass:
                return "1";
            default:
                return count;
        }

        // Strength is rounded up for one item before it is multiplied, and the product is a long,
        // so large counts don't overflow an int.
        static long SecondsOf(string name, int num) =>
            MatchObjectDefinition.GetDefinition(name) is { } item ? num * (long)MathF.Ceiling(item.Strength) : 0;
    }

    /// <summary>
    /// The definition is used only for templates and may be null, which gives an empty name.
    /// Passes, the hammer and unlimited elf energy have no name here either.
    /// </summary>
    public static string GetCurrencyNameOrTemplateName(string name, MatchObjectDefinition? definition) =>
        JustifyRewardType(name) switch
        {
            RewardNameType.Template => definition?.Name ?? "",
            RewardNameType.Gems => LocalizedText.Get("Obj/Name/Premium_1_Root"),
            RewardNameType.Coin => LocalizedText.Get("Obj/Chain/Magic Currency"),
            RewardNameType.Stone => LocalizedText.Get("Obj/Chain/Stone Bricks"),
            RewardNameType.Energy => LocalizedText.Get("UI/Main/Energy"),
            _ => "",
        };

    public static string GetShowNameByTemplateName(string templateName) =>
        GetCurrencyNameOrTemplateName(templateName, MatchObjectDefinition.GetDefinition(templateName));
}
