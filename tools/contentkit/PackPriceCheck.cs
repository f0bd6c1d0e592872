using System.Globalization;

namespace Zuvivi.Tools.Contents;

/// <summary>The store must know every pack of the catalog at the catalog's price, or the pack can't be bought.</summary>
internal sealed class PackPriceCheck : IContentCheck
{
    private const int FirstPriceLevel = 49;
    private const int LastPriceLevel = 148;

    /// <summary>The store's price of a billing id, if it has one.</summary>
    public static double? PriceOf(GameContent content, string id) =>
        int.TryParse(id, CultureInfo.InvariantCulture, out int number) && number is >= FirstPriceLevel and <= LastPriceLevel
            ? number - FirstPriceLevel + 1
            : (double?)content.Services.Joined.GetValueOrDefault("products.json")?[id]?["cost"];

    public void Run(GameContent content, FaultList faults)
    {
        var ids = new HashSet<string>();
        foreach (var (sheet, row) in content.Rows("Catalog_Gems"))
        {
            string id = sheet.Text(row, "Billing ID");
            double? price = PriceOf(content, id);
            double.TryParse(sheet.Text(row, "Cost"), CultureInfo.InvariantCulture, out double cost);
            if (!ids.Add(id))
                faults.Add(sheet.At(row, "Billing ID"), "another pack has the same billing id");
            else if (price is null || Math.Ceiling(price.Value) != Math.Ceiling(cost))
                faults.Add(sheet.At(row, "Cost"), $"services/products has no entry \"{id}\" with this cost");
        }
    }
}
