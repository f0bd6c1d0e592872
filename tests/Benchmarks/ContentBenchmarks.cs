using System.Globalization;

namespace Zuvivi.Benchmarks;

/// <summary>Tables and texts as a start of the game reads them.</summary>
internal static class ContentBenchmarks
{
    private const int Rows = 5000;

    [Benchmark("content")]
    public static void Run()
    {
        using var host = new HeadlessHost();
        // The rows of the real item table over and over, each with a code of its own.
        var own = new ExcelTextDatabase("Object_Definitions");
        var rows = Enumerable
            .Range(0, Rows)
            .Select(i =>
                own.Headers.Select(header =>
                        header == "Code" ? i.ToString(CultureInfo.InvariantCulture) : own.Rows[i % own.Rows.Count][header].String()
                    )
                    .ToArray()
            );
        string sheet = UEncryptionUtil.Encrypt(SheetText.Write(own.Headers, rows));
        Resources.Put("Many_encry", new TextFile("Many_encry", sheet));
        Measure.Run("the item table with 5,000 rows", () => _ = new ExcelTextDatabase("Many"), promise: 50);
        Measure.Run("  and 40 cells of each row", () =>
        {
            var table = new ExcelTextDatabase("Many");
            float sum = 0;
            foreach (var row in table.Rows)
            {
                foreach (string header in own.Headers)
                    sum += row[header].HasValue ? 1 : 0;
            }
            if (sum == 0)
                throw new InvalidDataException("The table is empty.");
        });
        Measure.Run(
            "the texts of a language",
            () =>
            {
                Localization.UpdateSources();
                Localization.Translate("Script/Button_Okay");
            },
            promise: 2
        );
    }
}
