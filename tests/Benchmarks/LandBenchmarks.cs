namespace Zuvivi.Benchmarks;

/// <summary>A large board: how long it takes to come up, and what it costs a frame while nothing happens.</summary>
internal static class LandBenchmarks
{
    private const int Side = 60;

    [Benchmark("land")]
    public static void Run()
    {
        using var game = new HeadlessHost();
        Globals.Init();
        ItemTable.Load();
        LevelDataManager.LoadLevelData();
        OwnedMonsterManager.Init(null);
        _ = new Goal(Level.LevelHomeID, "Fog_A", GameActionTypeID.ZuviviPower, fogGroup: FogGroupID.A, count: 1);
        Resources.Put(Level.LevelHomeID, new TextFile(Level.LevelHomeID, Map()));
        double empty = Measure.Median(200, () => game.Frames());
        BringScene();
        Measure.Run("a board of 60 x 60 cells comes up", Load, promise: 300, between: BringScene);
        Load();
        game.Frames(300);
        Measure.Print("  and takes part in a frame at rest, ms", Measure.Median(200, () => game.Frames()) - empty, 0.3);

        void BringScene()
        {
            Level.ReloadFromSave();
            World.Current.LoadScene("Scene_Level");
            game.Frames();
        }
    }

    private static void Load()
    {
        Game.GameState = GameStateID.InLevel;
        if (Level.Load(Level.LevelHomeID) is null || Session.Log.UnexpectedErrors.Count > 0)
            throw new InvalidDataException("The board doesn't come up.");
    }

    // Half of it lies under fog, and a third of the land is dead.
    private static string Map()
    {
        return $"<map><tileset firstgid=\"1\" source=\"TilesetGround.tsx\"/>{Layer("Ground", static i => 2 + i % 2)}"
            + $"{Layer("Death", static i => i % 3 == 0 ? 12 + i % 9 : 0)}{Layer("Fog", static i => i < Side * Side / 2 ? 101 + (int)FogGroupID.A : 0)}</map>";

        static string Layer(string name, Func<int, int> gid) =>
            $"<layer name=\"{name}\" width=\"{Side}\" height=\"{Side}\"><data tiles=\"{string.Join(',', Enumerable.Range(0, Side * Side).Select(gid))}\"/></layer>";
    }
}
