using System.Globalization;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>The names and voucher prices of packs.</summary>
internal sealed class Products(ServiceSetup setup, Func<string, string> translate)
{
    // These ids are price tiers: each costs one voucher more.
    private const int FirstStep = 49;
    private const int LastStep = 148;

    private readonly JsonObject authored = ServiceJson.Authored<JsonObject>(setup, "products.json") ?? [];

    /// <summary>The price in vouchers; null when nothing is sold under this id.</summary>
    public int? Price(int billingId)
    {
        if (billingId is >= FirstStep and <= LastStep)
            return billingId - FirstStep + 1;
        return Find(billingId)?["cost"] is { } cost ? (int)Math.Ceiling((double)cost) : null;
    }

    public string Title(int billingId) =>
        (string?)Find(billingId)?["titleTerm"] is { } term ? translate(term) : (string?)Find(billingId)?["title"] ?? "";

    /// <summary>The record that the game reads. It counts points by the plain number, one cent below the step.</summary>
    public string Record(int billingId, Func<int, string> inWords) =>
        Price(billingId) is { } price
            ? ServiceJson.WithoutBars(
                ServiceJson.Write(
                    new JsonObject
                    {
                        ["price"] = inWords(price),
                        ["usd"] = (price - 0.01m).ToString(CultureInfo.InvariantCulture),
                        ["title"] = Title(billingId),
                    }
                )
            )
            : "{}";

    private JsonNode? Find(int billingId) => authored[billingId.ToString(CultureInfo.InvariantCulture)];
}
