namespace Zuvivi.Tests.Items;

/// <summary>What loot tables give.</summary>
public sealed class LootTests : GameTest
{
    private static readonly string[] columns = ["Loot Table Name", "tag", "Default Item", "Item 1", "Chance 1", "Item 2", "Chance 2"];

    [Test]
    public void TheFirstEntryThatHitsIsTaken()
    {
        Load(["Half", "", "Grass", "Flower", "0.5", "Egg", "1"], ["Never", "", "Grass", "Flower", "0", "", ""]);
        var drops = Enumerable
            .Range(0, 4000)
            .Select(_ => LootTable.LootTables["Half"]!.DropTemplate())
            .CountBy(name => name!)
            .ToDictionary();
        Assert.That(drops.Keys, Is.EquivalentTo(new[] { "Flower", "Egg" }));
        Assert.That(drops["Flower"], Is.EqualTo(2000).Within(150));
        Assert.That(LootTable.LootTables["Never"]!.DropTemplate(), Is.EqualTo("Grass"));
    }

    [Test]
    public void OneSeedGivesTheSameDrops()
    {
        var first = Drops();
        Assert.That(first.Distinct().Count(), Is.GreaterThan(1));
        Assert.That(Drops(), Is.EqualTo(first));

        static List<string?> Drops()
        {
            using var session = new Session(7, new ManualClock());
            using var scope = session.Enter();
            Load(["Half", "", "Grass", "Flower", "0.5", "Egg", "0.5"]);
            return [.. Enumerable.Range(0, 50).Select(_ => LootTable.LootTables["Half"]!.DropTemplate())];
        }
    }

    [Test]
    public void TablesHoldTables()
    {
        Load(["Inner", "", "Grass", "", "", "", ""], ["Outer", "", "Inner", "", "", "", ""]);
        Assert.That(LootTable.LootTables["Outer"]!.DropTemplate(), Is.EqualTo("Grass"));
    }

    [Test]
    public void CyclicLootTablesGiveTheirDefault()
    {
        Garden.Open("...");
        Load(["H_Egg", "", "#LevelLoot_Egg", "", "", "", ""], ["H_Nest", "", "Grass", "#LevelLoot_Nest", "1", "", ""]);
        Session.Log.Expect("Loot tables lead in a circle");
        Session.Log.Expect("Loot tables lead in a circle");
        Assert.That(
            (LootTable.LootTables["H_Nest"]!.DropTemplate(), LootTable.LootTables["H_Egg"]!.DropTemplate()),
            Is.EqualTo(("Grass", (string?)null))
        );
    }

    [Test]
    public void VaultsGiveOnlyWhatHits()
    {
        Load(["Rich", "vault", "Grass", "Gem", "1", "", ""], ["Poor", "vault", "Grass", "", "", "", ""]);
        Assert.That(
            (
                LootTable.LootTables["Rich"]!.DropVaultTemplate(),
                LootTable.LootTables["Poor"]!.DropVaultTemplate(),
                LootTable.LootTables["Rich"]!.DropTemplate()
            ),
            Is.EqualTo(("Gem", (string?)null, "Grass"))
        );
    }

    [Test]
    public void AnItemNameActsAsALootTable() =>
        Assert.That(LootTable.GetLoot_CreateIfNecessary("Grass").DropTemplate(), Is.EqualTo("Grass"));

    [Test]
    public void ASecondTableOfTheSameNameIsReported()
    {
        Session.Log.Expect("two Loot Tables with the same Name! --> [Twice]");
        Load(["Twice", "", "Grass", "", "", "", ""], ["Twice", "", "Stone", "", "", "", ""]);
        Assert.That(LootTable.LootTables["Twice"]!.DropTemplate(), Is.EqualTo("Grass"));
    }

    private static void Load(params string[][] rows)
    {
        Garden.Sheet("LootTables", columns, rows);
        Garden.Sheet("LootTables_Event", columns, []);
        Garden.Sheet("LootTables_Event_Plus", columns, []);
        LootTable.LoadLootTables();
    }
}
