namespace Zuvivi.Benchmarks;

/// <summary>Sixty elves at work among flowers: what they cost a frame.</summary>
internal static class ElfBenchmarks
{
    private const int Side = 30;
    private const int Elves = 60;

    [Benchmark("elves")]
    public static void Run()
    {
        using var game = new HeadlessHost();
        LootTable.LoadLootTables();
        MatchRecipe.LoadRecipes();
        ItemTable.Load();
        MonsterDefinition.LoadMonsterDefs();
        Shouts.LoadShouts();
        Globals.Init();
        LevelDataManager.LoadLevelData();
        OwnedMonsterManager.Init(null);
        Resources.Put(Level.LevelHomeID, new TextFile(Level.LevelHomeID, Map()));
        World.Current.LoadScene("Scene_Level");
        game.Frames();
        Game.GameState = GameStateID.InLevel;
        Level.Load(Level.LevelHomeID)!.LoadComplete_StartPlaying();
        Monster.s_earnedAdditionalConcurrentHarvesters = Elves;
        for (int i = 0; i < 120; i++)
            Put(i % 2 == 0 ? "Mushroom_3" : "Green_Tree_2", i % 15 * 2, i / 15 * 2);
        game.Frames(600);
        double without = Measure.Median(300, () => game.Frames());

        for (int i = 0; i < Elves; i++)
            Put("Zuvivi_Grass_2_Root", i % 15 * 2 + 1, i / 15 * 6 + 1);
        game.Frames(600);
        if (Monster.CountNumInState(MonsterStateID.Harvest) < Elves / 4)
            throw new InvalidDataException("The elves don't work.");
        Measure.Print($"{Elves} elves at work take part in a frame, ms", Measure.Median(300, () => game.Frames()) - without, 0.7);
        Measure.Print("  and allocate in a frame, bytes", Measure.Allocated(300, () => game.Frames()));
    }

    private static void Put(string name, int x, int y)
    {
        var kind = MatchObjectDefinition.GetDefinition(name)!;
        kind.CreateInMetaCell(Board.Instance!.GetMetaCell(x, y, kind.WidthInTiles, kind.HeightInTiles, OOBErrorTypeID.ShowIfAnyOOB)!);
    }

    private static string Map()
    {
        return $"<map><tileset firstgid=\"1\" source=\"TilesetGround.tsx\"/>{Layer("Ground", 2)}{Layer("Death", 0)}{Layer("Fog", 0)}</map>";

        static string Layer(string name, int gid) =>
            $"<layer name=\"{name}\" width=\"{Side}\" height=\"{Side}\"><data tiles=\"{string.Join(',', Enumerable.Repeat(gid, Side * Side))}\"/></layer>";
    }
}
