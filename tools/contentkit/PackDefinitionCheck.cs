using System.Globalization;

namespace Zuvivi.Tools.Contents;

/// <summary>Every row of the pack sheet needs a price in the store that agrees with its own, and room on its panel for all its rewards.</summary>
internal sealed class PackDefinitionCheck : IContentCheck
{
    private const int Cards = 4;

    public void Run(GameContent content, FaultList faults)
    {
        foreach (var (sheet, row) in content.Rows("PackDefinition"))
        {
            double.TryParse(sheet.Text(row, "dollar"), CultureInfo.InvariantCulture, out double cost);
            if (
                PackPriceCheck.PriceOf(content, sheet.Text(row, "product_id")) is not { } price
                || Math.Ceiling(price) != Math.Ceiling(cost)
            )
                faults.Add(sheet.At(row, "dollar"), "the store has another price for this product_id, or none");
            int rewards =
                sheet.Text(row, "item").Split(';', StringSplitOptions.RemoveEmptyEntries).Length
                + (sheet.Text(row, "diamond") is "" or "0" ? 0 : 1);
            if (rewards is 0 or > Cards)
                faults.Add(sheet.At(row, "item"), $"a pack holds 1 to {Cards} rewards, its gems included");
        }
    }
}
