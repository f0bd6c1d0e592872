using System.Globalization;
using System.Text.Json;

namespace Zuvivi.Ui;

// Store prices. Panels show the cached price at once, and update it when the store answers.
public static partial class UIUtil
{
    private const string TitleEnding = "(coralune)";

    private sealed class Prices
    {
        public readonly Dictionary<string, Dictionary<string, object?>> Known = new(StringComparer.Ordinal);
        public Action<int, Dictionary<string, object?>>? Listeners;
        public string? Language;
    }

    /// <summary>The store's product data, by billing id.</summary>
    private static Dictionary<string, Dictionary<string, object?>> googlePriceDict
    {
        get
        {
            // Prices and titles are in the player's language.
            var prices = Session.Of<Prices>();
            if (prices.Language != LanguageManager.CurrentLanguageCode)
                prices.Known.Clear();
            prices.Language = LanguageManager.CurrentLanguageCode;
            return prices.Known;
        }
    }

    /// <summary>Called with a billing id and what the store tells of it. Panels stop listening when they hide.</summary>
    public static event Action<int, Dictionary<string, object?>>? OnMarketDisplayAction
    {
        add => Session.Of<Prices>().Listeners += value;
        remove => Session.Of<Prices>().Listeners -= value;
    }

    public static Dictionary<string, object?> GetPriceInfo(PremiumCurrencyPackDefinition? pack) => GetPriceInfo(pack?.BillingID);

    public static Dictionary<string, object?> GetPriceInfo(string? billingId)
    {
        if (string.IsNullOrEmpty(billingId))
            return [];
        if (googlePriceDict.TryGetValue(billingId, out var known))
            return known;
        if (!TryReadId(billingId, out int id))
            return [];
        var info = Decode(NorvikSdk.GetPaymentData(id));
        if (info.Count > 0)
            googlePriceDict[billingId] = info;
        return info;
    }

    /// <summary>Requests a pack's price; listeners are notified, at once when it is cached.</summary>
    public static void SearchMarketPaymentAsyn(PremiumCurrencyPackDefinition? pack)
    {
        if (string.IsNullOrEmpty(pack?.BillingID) || !TryReadId(pack.BillingID, out int id))
            return;
        if (googlePriceDict.TryGetValue(pack.BillingID, out var known))
            Session.Of<Prices>().Listeners?.Invoke(id, known);
        else
            NorvikSdk.GetPaymentDataAsyn(id);
    }

    public static void SearchMarketPaymentAsyn_List(IEnumerable<PremiumCurrencyPackDefinition?>? packs)
    {
        string ids = string.Join(',', packs?.Where(pack => !string.IsNullOrEmpty(pack?.BillingID)).Select(pack => pack!.BillingID) ?? []);
        if (ids.Length > 0)
            NorvikSdk.GetPaymentDatasAsyn(ids);
    }

    /// <summary>Takes the store's answer: billing id, "|", and a JSON object.</summary>
    public static void OnPaymentAsynData(string jsonPayInfo)
    {
        int bar = jsonPayInfo.IndexOf('|');
        if (bar < 0 || bar == jsonPayInfo.Length - 1 || !TryReadId(jsonPayInfo[..bar], out int id) || id < 1)
            return;
        var info = Decode(jsonPayInfo[(bar + 1)..]);
        if (info.Count > 0)
            googlePriceDict[jsonPayInfo[..bar]] = info;
        Session.Of<Prices>().Listeners?.Invoke(id, info);
    }

    /// <summary>The price to show: the store's, else the pack's own.</summary>
    public static string? GetBillingIdPrice(PremiumCurrencyPackDefinition? pack)
    {
        if (pack is null)
            return "";
        if (GetPriceInfo(pack).TryGetValue("price", out var price))
            return price as string;
        if (string.IsNullOrEmpty(pack.LocalizedCost))
            pack.LocalizedCost = pack.Cost > 0 ? pack.Cost.ToString(CultureInfo.InvariantCulture) : "???";
        return pack.LocalizedCost;
    }

    public static string? GetBillingIdUSD(PremiumCurrencyPackDefinition? pack) =>
        GetPriceInfo(pack).TryGetValue("usd", out var dollars) ? Json.TextOf(dollars) : pack?.LocalizedCost;

    /// <summary>The store's price in dollars, also of a price level that no listed pack has.</summary>
    public static string? GetBillingIdUSD(string billingId) =>
        GetPriceInfo(billingId).TryGetValue("usd", out var dollars) ? Json.TextOf(dollars) : null;

    /// <summary>The store's title of a pack, without the store's own ending.</summary>
    public static string GetBillingTitle(PremiumCurrencyPackDefinition? pack)
    {
        var info = GetPriceInfo(pack);
        if (info.GetValueOrDefault("title") is not string title)
            return "";
        if (!title.EndsWith(TitleEnding, StringComparison.Ordinal))
            return title;
        info["title"] = title = title[..^TitleEnding.Length];
        return title;
    }

    /// <summary>The title on a pack's card.</summary>
    public static string GetBillingIdGoogleTitle(PremiumCurrencyPackDefinition? pack) =>
        GetBillingTitle(pack) is { Length: > 0 } title
            ? title
            : LocalizedText.Get(
                pack?.Tags.FirstOrDefault() switch
                {
                    "exchage" => "SceneUI/PremiumShop/DailyCardTitle",
                    "monthcard" => "SceneUI/PremiumShop/MonthlyCardTitle",
                    _ => "SceneUI/PremiumShop/PackCardTitle",
                }
            );

    private static bool TryReadId(string text, out int id) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out id);

    // An answer that can't be read is as good as none.
    private static Dictionary<string, object?> Decode(string text)
    {
        try
        {
            return Json.ReadDict(text);
        }
        catch (JsonException e)
        {
            MyDebug.LogErrorSp(e, "The store's price can't be read.");
            return [];
        }
    }
}
