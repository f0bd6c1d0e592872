using Zuvivi.Tests.Items;

namespace Zuvivi.Tests.Creatures;

/// <summary>A meadow where elves live, with the game's own items.</summary>
internal static class Camp
{
    public const string Elf = "Zuvivi_Grass_1_Root";
    public const string Egg = "Zuvivi_Grass_0";
    public const string House = "MonsterHouse_1";

    public static void Open(params string[] rows)
    {
        if (MatchObjectDefinition.Definitions.Count == 0)
            LoadTables();
        Garden.Open(rows);
    }

    /// <summary>Ten by six cells of grass.</summary>
    public static void Open() => Open([.. Enumerable.Repeat("..........", 6)]);

    public static Monster Put(string kind, int x, int y) => (Monster)Garden.Put(kind, x, y);

    public static Component_MonsterHome PutHouse(int x = 5, int y = 3)
    {
        var house = Garden.Put(House, x, y);
        Garden.Run(0.1f);
        return house.Home!;
    }

    /// <summary>Takes an elf, brings it over a thing and lets it go there.</summary>
    public static void DropOn(Monster elf, DrawnObject target)
    {
        elf.Select();
        elf.StartingDrag();
        Garden.Run(0.1f);
        elf.SetRootPosition(target.Position2D);
        elf.OnDrag(1, 0);
        Garden.Run(0.1f);
        elf.PlayerDroppedFromDrag();
        elf.LetGo();
        Garden.Run(0.1f);
    }

    /// <summary>Runs the game until something is so, for so many seconds at most.</summary>
    public static void RunUntil(Func<bool> isSo, float seconds, string what)
    {
        for (float left = seconds; left > 0 && !isSo(); left -= 0.1f)
            Garden.Run(0.1f);
        Assert.That(isSo(), what);
    }

    private static void LoadTables()
    {
        LootTable.LoadLootTables();
        MatchRecipe.LoadRecipes();
        var state = DataLoadStateID.MoreDataToLoad;
        float fraction = 0;
        Loop.While(() => state != DataLoadStateID.AllDataLoaded, () => MatchObjectDefinition.LoadMatchObjectDefs(ref state, ref fraction));
        MonsterDefinition.LoadMonsterDefs();
        Shouts.LoadShouts();
        Globals.Init();
        Currencies.Init();
    }
}
