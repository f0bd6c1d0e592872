namespace Zuvivi.Benchmarks;

/// <summary>A board full of things: what they cost while they lie there, and what the slowest frame of a great merge takes.</summary>
internal static class ItemBenchmarks
{
    private const int Side = 40;
    private const int Items = 1500;
    private const int Together = 30;

    private static readonly string[] kinds = ["Dreamflower_4", "Mushroom_3", "Green_Tree_2", "Dreamflower_5"];

    [Benchmark("items")]
    public static void Run()
    {
        using var game = new HeadlessHost();
        Globals.Init();
        LootTable.LoadLootTables();
        MatchRecipe.LoadRecipes();
        ItemTable.Load();
        LevelDataManager.LoadLevelData();
        OwnedMonsterManager.Init(null);
        Resources.Put(Level.LevelHomeID, new TextFile(Level.LevelHomeID, Map()));
        World.Current.LoadScene("Scene_Level");
        game.Frames();
        Game.GameState = GameStateID.InLevel;
        Level.Load(Level.LevelHomeID)!.LoadComplete_StartPlaying();
        game.Frames(300);
        // What it moves doesn't rest.
        World.Current.FindAll<Breeze>().Single().Enabled = false;
        double empty = Measure.Median(200, () => game.Frames());
        double emptyBytes = Measure.Allocated(300, () => game.Frames());

        double[] slowest = [.. Enumerable.Range(0, 9).Select(_ => SlowestFrameOfMerge(game)).Order()];
        Measure.Print($"slowest frame of a merge of {Together} with its chain, ms", slowest[4], 8);

        for (int i = 0; i < Items; i++)
            Put(kinds[(i + i / Side) % kinds.Length], i % Side, i / Side);
        game.Frames(600);
        Measure.Print($"{Items} items at rest take part in a frame, ms", Measure.Median(300, () => game.Frames()) - empty, 0.3);
        Measure.Print("  and allocate in a frame, bytes", Math.Max(0, Measure.Allocated(300, () => game.Frames()) - emptyBytes), 1);
    }

    private static double SlowestFrameOfMerge(HeadlessHost game)
    {
        for (int i = 1; i < Together; i++)
            Put("Dreamflower_1", 10 + i % 6, 10 + i / 6);
        var held = Put("Dreamflower_1", 30, 30);
        game.Frames(60);
        held.Select();
        held.StartingDrag();
        held.UpdateDragOrClickTargetCell(Block(held.Definition!, 10, 10));
        game.Frames(30);
        double slowest = Measure.Time(() =>
        {
            held.PlayerDroppedFromDrag();
            held.LetGo();
            game.Frames();
        });
        for (int i = 0; i < 400; i++)
            slowest = Math.Max(slowest, Measure.Time(() => game.Frames()));
        if (DrawnObject.GetDefObject("Dreamflower_1") is { Count: > 2 } || DrawnObject.GetDefObject("Dreamflower_3") is not { Count: > 0 })
            throw new InvalidDataException("The flowers don't merge.");
        foreach (var item in DrawnObject.GetSaveList())
            item.DestroySilently();
        game.Frames(60);
        return slowest;
    }

    internal static DrawnObject Put(string name, int x, int y)
    {
        var kind = MatchObjectDefinition.GetDefinition(name)!;
        return kind.CreateInMetaCell(Block(kind, x, y))!;
    }

    private static MetaCell Block(MatchObjectDefinition kind, int x, int y) =>
        Board.Instance!.GetMetaCell(x, y, kind.WidthInTiles, kind.HeightInTiles, OOBErrorTypeID.ShowIfAnyOOB)!;

    internal static string Map(int side = Side)
    {
        return $"<map><tileset firstgid=\"1\" source=\"TilesetGround.tsx\"/>{Layer("Ground", 2)}{Layer("Death", 0)}{Layer("Fog", 0)}</map>";

        string Layer(string name, int gid) =>
            $"<layer name=\"{name}\" width=\"{side}\" height=\"{side}\"><data tiles=\"{string.Join(',', Enumerable.Repeat(gid, side * side))}\"/></layer>";
    }
}
