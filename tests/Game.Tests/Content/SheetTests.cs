/*
 * Writes small sheets by hand, puts them where the game looks for its tables and checks how
 * ExcelTextDatabase, its rows and its cells read them. Put encrypts a text and registers it under
 * the name that the reader asks for, so it has to run before the table is made. Other tests cover
 * the writer SheetText, the mapping of names and the tuning values. Where a fault is expected, its
 * log text is announced before the step that causes it.
 */
namespace Zuvivi.Tests;

/// <summary>Tables as the game reads them, from sheets written by hand.</summary>
public class SheetTests : GameTest
{
    /// <summary>
    /// The headers come first, one to a line. In a row, "d:" holds one cell, "e:2" stands for two
    /// empty cells and "m:2" takes the next two lines as one cell. Row 2 thus has 7 in A, nothing
    /// in B and C, and x in D. The blank line at the end makes the text end with a line end.
    /// </summary>
    private const string Sample = """
        Num Columns: 4
        A
        B
        C
        D
        ROW:2
        d:7
        e:2
        d:x
        ROW:3
        m:2
        first
        second
        d:1.5
        d:2,9
        d:5

        """;

    [Test]
    public void ASheetReadsAsWritten([Values("\n", "\r\n")] string lineEnd, [Values] bool endsWithLineEnd, [Values] bool overFrames)
    {
        string text = Sample.ReplaceLineEndings(lineEnd);
        Put("Sample", endsWithLineEnd ? text : text.TrimEnd());
        ExcelTextDatabase table;
        if (overFrames)
        {
            table = new ExcelTextDatabase(lazy: true, "Sample");
            // The lazy table is filled by running the iterator to its end; each MoveNext does one
            // step of the load.
            for (var steps = table.LoadDataIEnumerator(); steps.MoveNext(); ) { }
        }
        else
        {
            table = new ExcelTextDatabase("Sample");
        }
        Assert.That(table.Headers, Is.EqualTo(new[] { "A", "B", "C", "D" }));
        var (first, second) = (table.Rows[0], table.Rows[1]);
        Assert.That(
            (table.Rows.Count, first["A"].Int32(), first["B"].HasValue, first["C"].HasValue, first["D"].Bool()),
            Is.EqualTo((2, 7, false, false, true))
        );
        // A cell of several lines keeps the line end of its file, so the expected text is built
        // with the same one.
        Assert.That((second["A"].String(), second["B"].Float(), second["D"].Int32()), Is.EqualTo(("first" + lineEnd + "second", 1.5f, 5)));
        Assert.That(second["C"].RangeI()!.ToReadableString(), Is.EqualTo("2-9"));
        Assert.That(
            (first["E"].ColumnHeader, first["E"].Int32(), first["E"].StringArray(), first.HasColumn("E")),
            Is.EqualTo(("(unknown)", 0, (string[]?)null, false))
        );
        Assert.That(first.ToString(), Is.EqualTo("(2 of 4 filled)[A: 7][B: ][C: ][D: x]"));
    }

    [Test]
    public void AWrittenSheetRoundTrips()
    {
        string[][] rows =
        [
            ["7", "", "", "x"],
            ["first\nsecond", "1.5", "2,9", "5"],
        ];
        // The writer ends lines with CR LF, also inside a cell, and joins neighbouring empty cells
        // into one "e:2".
        Assert.That(SheetText.Write(["A", "B", "C", "D"], rows), Is.EqualTo(Sample.ReplaceLineEndings("\r\n")));
    }

    [Test]
    public void SheetsReadTogetherKeepTheirOwnColumns()
    {
        Put(
            "One",
            SheetText.Write(
                ["Name", "Value"],
                [
                    ["a", "1"],
                ]
            )
        );
        Put(
            "Two",
            SheetText.Write(
                ["Value", "More", "Name"],
                [
                    ["2", "", "b"],
                    ["3", "", "a"],
                ]
            )
        );
        // Value is the second column in One and the first in Two, so each row must look cells up
        // by the headers of its own sheet. Rows follow the order of the names given.
        var table = new ExcelTextDatabase("One", "Two");
        Assert.That(table.Rows.Select(row => row["Name"].String() + row["Value"].Int32()), Is.EqualTo(new[] { "a1", "b2", "a3" }));
        // The key "a" is in both sheets. The repeat is reported and the later value, 3, replaces
        // 1.
        Session.Log.Expect("key repeat error!!!!key:a");
        Assert.That(table.GetTwoColumnDictionary("Name", "Value")["a"].Int32(), Is.EqualTo(3));
    }

    /// <summary>
    /// Cells aren't trimmed, so "X " with a space is false, and so is a plain "yes".
    /// </summary>
    [TestCase("T", true)]
    [TestCase("TRUE", true)]
    [TestCase("1", true)]
    [TestCase("X", true)]
    [TestCase("yes", false)]
    [TestCase("0", false)]
    [TestCase("X ", false)]
    public void OnlyAFewSpellingsReadAsTrue(string cell, bool isYes) => Assert.That(new ExcelCell(cell).Bool(), Is.EqualTo(isYes));

    [Test]
    public void ABadCellIsReportedWithItsColumnAndReadsAsEmpty()
    {
        Session.Log.Expect("under row Count.");
        Assert.That(new ExcelCell("many", "Count").Int32(), Is.Zero);
        // A range takes two numbers; three are reported and give null.
        Session.Log.Expect("but it got 3.  Under row Count.");
        Assert.That(new ExcelCell("1,2,3", "Count").RangeI(), Is.Null);
    }

    /// <summary>
    /// Each text spoils row 3 of a table with two columns. That row is dropped with an error in the
    /// log, and the row read before it stays, which leaves a count of 1.
    /// </summary>
    [TestCase("e:3\r\n", 1, Description = "more empty cells than columns")]
    [TestCase("d:1\r\n", 1, Description = "the file ends in the middle of a row")]
    [TestCase("m:0\r\n", 1, Description = "a text of no lines")]
    public void AFaultInARowKeepsTheRowsBeforeIt(string rest, int rows)
    {
        Put(
            "Sample",
            SheetText.Write(
                ["A", "B"],
                [
                    ["1", "2"],
                ]
            )
                + "ROW:3\r\n"
                + rest
        );
        Session.Log.Expect("Error trying to load Excel-Text Data file");
        Assert.That(new ExcelTextDatabase("Sample").Rows, Has.Count.EqualTo(rows));
    }

    [Test]
    public void AMissingSheetIsReportedAndTheOthersLoad()
    {
        Put(
            "One",
            SheetText.Write(
                ["A"],
                [
                    ["1"],
                ]
            )
        );
        // The report names the resource with its _encry ending, and loading goes on with the next
        // sheet.
        Session.Log.Expect("Could not find Data/Nowhere_encry");
        Assert.That(new ExcelTextDatabase("Nowhere", "One").Rows, Has.Count.EqualTo(1));
    }

    [Test]
    public void TheTuningTableIsCompleteAndLoadsItsValues()
    {
        // Init runs first, since the amounts and settings below are read from what it loads.
        Globals.Init();
        Assert.That(
            (Globals.CurrencyBaseStorageAmounts[CurrencyID.Emblems], Globals.CurrencyBaseStorageAmounts[CurrencyID.Booster_Bomb]),
            Is.EqualTo((500, 99))
        );
        Assert.That(
            (Tuning.Current.k_energyEveryNSeconds, Tuning.Current.k_countRangePerNormalFreeItem!.Max, Globals.DropBonusPoints_InHomeLevels),
            Is.EqualTo((1800, 3, true))
        );
    }

    [Test]
    public void NamesAreMappedInBothDirections()
    {
        // Only the first row makes a pair: a name mapped to itself and a name with an empty
        // partner aren't kept.
        Put(
            "FGameNameDict",
            SheetText.Write(
                ["OldName", "NewName"],
                [
                    ["a", "b"],
                    ["c", "c"],
                    ["d", ""],
                ]
            )
        );
        UGameFileNames.Init();
        var names = UGameFileNames.Instance;
        // A name without a partner in the direction asked for comes back unchanged, so
        // GetNewName("b") is "b"; null becomes an empty text.
        Assert.That(
            (names.GetNewName("a"), names.GetOldName("b"), names.GetNewName("b"), names.GetOldName("a"), names.GetNewName(null)),
            Is.EqualTo(("b", "a", "b", "a", ""))
        );
        Assert.That((names.ContainsName("c"), names.ContainsName("d")), Is.EqualTo((false, false)));
    }

    /// <summary>
    /// The reader looks for the name with _encry added and expects encrypted text, so both are done
    /// here and tests can use plain names and texts.
    /// </summary>
    private static void Put(string name, string text) =>
        Resources.Put(name + "_encry", new TextFile(name + "_encry", UEncryptionUtil.Encrypt(text)));
}
