namespace Zuvivi.Scenes;

/// <summary>Shows any item on a patch of grass, or any level as its map begins.</summary>
internal static class ContentScenes
{
    private const string Home = Level.LevelHomeID;
    private const int PatchSide = 5;

    /// <summary>
    /// All levels with a map, also those without a row in the tables. The copies that newer players and visitors load are left out, and so
    /// is the unit tests' map, whose fog has no goal.
    /// </summary>
    public static IEnumerable<string> LevelIds =>
        Resources
            .Names<TextFile>()
            .Select(name => name[(name.LastIndexOf('/') + 1)..])
            .Where(name =>
                name.StartsWith("Level_", StringComparison.Ordinal)
                && name != "Level_Test"
                && !name.EndsWith(KXEventManager.NewPlayerMap(""), StringComparison.Ordinal)
                && !name.Contains(' ', StringComparison.Ordinal)
            )
            .Distinct()
            .Order();

    public static void LoadTables()
    {
        Globals.Init();
        Currencies.Init();
        LoadItemTables();
        OwnedMonsterManager.Init(null);
        GoalManager.LoadGoals();
    }

    /// <summary>Called again in the same game, it replaces the item that is shown.</summary>
    public static void ShowItem(string id)
    {
        if (Game.CurrentLevel is not null)
        {
            PlaceAlone(id);
            return;
        }
        LoadTables();
        Resources.Put(Home, new TextFile(Home, GrassMap()));
        Load(Home, () => PlaceAlone(id));
    }

    public static void ShowLevel(string id)
    {
        AssetMap.Load();
        LoadTables();
        if (!LevelDataManager.LevelData.ContainsKey(id))
            LevelDataManager.LevelData[id] = LevelData.CreateLevelForDefaultEvent(id);
        Load(id, static () =>
        {
            var bounds = Board.Instance!.m_bounds;
            Look(bounds.Center, Math.Max(bounds.Extents.Y, bounds.Extents.X * Screen.Height / Screen.Width) + 1);
        });
    }

    private static void Load(string level, Action then)
    {
        World.Current.SceneLoaded += _ =>
        {
            new SceneObject("Camera controls").Add<HomeScene>();
            Game.GameState = GameStateID.InLevel;
            CommonUISystem.Instance?.mainPanel.TrySetActive(false);
            Level.Load(level);
            then();
        };
        World.Current.LoadScene("Scene_Level");
    }

    private static void PlaceAlone(string id)
    {
        foreach (var before in World.Current.FindAll<DrawnObject>())
            before.DestroySilently();
        var kind = MatchObjectDefinition.GetDefinition(id)!;
        var board = Board.Instance!;
        kind.CreateInMetaCell(
            board.GetMetaCell(
                (PatchSide - kind.WidthInTiles) / 2,
                (PatchSide - kind.HeightInTiles) / 2,
                kind.WidthInTiles,
                kind.HeightInTiles,
                OOBErrorTypeID.ShowIfAnyOOB
            )!
        );
        Look(board.m_bounds.Center + new Vector3(0, 0.6f, 0), 2 + Math.Max(kind.WidthInTiles, kind.HeightInTiles));
    }

    private static void Look(Vector3 at, float size)
    {
        Camera.Main!.Position = at with { Z = -10 };
        Camera.Main.Size = size;
    }

    private static void LoadItemTables()
    {
        LootTable.LoadLootTables();
        MatchRecipe.LoadRecipes();
        HomeScene.LoadItems();
        MonsterDefinition.LoadMonsterDefs();
        Shouts.LoadShouts();
        LevelDataManager.LoadLevelData();
    }

    private static string GrassMap()
    {
        string size = $"width=\"{PatchSide}\" height=\"{PatchSide}\"";
        string empty = string.Concat(((string[])["Death", "Fog", "Entities", "FogTop", "Flag", "Keys"]).Select(name => Layer(name, 0)));
        return $"<map {size}><tileset firstgid=\"1\" source=\"Tileset/TilesetGround.tsx\"/>{Layer("Ground", 2)}{empty}</map>";

        string Layer(string name, int tile) =>
            $"<layer name=\"{name}\" {size}><data tiles=\"{string.Join(',', Enumerable.Repeat(tile, PatchSide * PatchSide))}\"/></layer>";
    }
}
