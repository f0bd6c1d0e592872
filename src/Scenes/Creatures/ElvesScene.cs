using System.Text;

namespace Zuvivi.Scenes;

/// <summary>Elves at home: flowers to harvest, a hut, eggs that hatch, grey land to heal.</summary>
internal sealed class ElvesScene : Component
{
    private const string Home = Level.LevelHomeID;

    // Top row first: "." grass, a digit dead land of that degree.
    private static readonly string[] land =
    [
        "........11",
        ".........1",
        "..........",
        "..........",
        "..........",
        "..........",
        "..........",
        "..........",
    ];

    private static readonly (string Name, int X, int Y)[] things =
    [
        ("Dreamflower_4", 2, 5), ("Dreamflower_3", 4, 6), ("Dreamflower_3", 6, 5), ("Bush_1", 1, 2), ("Mushroom_3", 7, 2), ("Green_Tree_2", 9, 3),
        ("MonsterHouse_1", 4, 3), ("Zuvivi_Grass_0", 3, 0), ("Zuvivi_Grass_0", 4, 0), ("Zuvivi_Grass_0", 6, 0),
        ("Zuvivi_Grass_1_Root", 2, 3), ("Zuvivi_Crimson_1_Root", 6, 3), ("Zuvivi_Toadstool_2_Root", 7, 5), ("Zuvivi_Grass_3_Root", 3, 5), ("Zuvivi_Crimson_4_Root", 8, 4),
    ];

    private float age;
    private bool isMerged;
    private bool areTired;

    [Scene("elf-name")]
    public static void Naming()
    {
        if (Monster.Monsters.Count == 0)
        {
            var elf = MatchObjectDefinition.GetDefinition("Zuvivi_Grass_1_Root")!.CreateInstance()!;
            elf.SetRootPosition(13, 17);
            elf.MainInitialization();
        }
        UIManager.Instance?.OpenUIPanel(new SetZuviviNamePopupDefinition(true, Monster.Monsters[0], null));
    }

    [Scene("elves", Backdrop.None)]
    public static void Show()
    {
        Globals.Init();
        LoadTables();
        OwnedMonsterManager.Init(null);
        World.Current.SceneLoaded += _ => Begin();
        World.Current.LoadScene("Scene_Level");
    }

    internal static void LoadTables()
    {
        LootTable.LoadLootTables();
        MatchRecipe.LoadRecipes();
        HomeScene.LoadItems();
        MonsterDefinition.LoadMonsterDefs();
        Shouts.LoadShouts();
        LevelDataManager.LoadLevelData();
    }

    private static void Begin()
    {
        new SceneObject("Elves scene").Add<ElvesScene>();
        Game.GameState = GameStateID.InLevel;
        Resources.Put(Home, new TextFile(Home, Map(land)));
        Level.Load(Home)?.LoadComplete_StartPlaying();
        foreach (var (name, x, y) in things)
            if (MatchObjectDefinition.GetDefinition(name) is { } kind && Board.Instance!.GetMetaCell(x, y, kind.WidthInTiles, kind.HeightInTiles, OOBErrorTypeID.ShowIfAnyOOB) is { } block)
                kind.CreateInMetaCell(block);
        var middle = Board.Instance!.m_bounds.Center;
        Camera.Main!.Position = new Vector3(middle.X, middle.Y + 0.4f, -10);
        Camera.Main.Size = 4.2f;
    }

    internal static string Map(string[] land)
    {
        var xml = new StringBuilder($"<map width=\"{land[0].Length}\" height=\"{land.Length}\"><tileset firstgid=\"1\" source=\"Tileset/TilesetGround.tsx\"/>");
        Layer("Ground", static _ => 2);
        Layer("Death", static sign => char.IsDigit(sign) ? 11 + sign - '0' : 0);
        foreach (string empty in (string[])["Fog", "Entities", "FogTop", "Flag", "Keys"])
            Layer(empty, static _ => 0);
        return xml.Append("</map>").ToString();

        void Layer(string name, Func<char, int> gid) => xml.Append(
            $"<layer name=\"{name}\" width=\"{land[0].Length}\" height=\"{land.Length}\"><data tiles=\"{string.Join(',', land.SelectMany(row => row).Select(gid))}\"/></layer>");
    }

    // Two elves are tired soon, and the third egg is brought to the others.
    protected override void OnFrame()
    {
        age += Session.Clock.FrameTime;
        if (!areTired && age > 1)
        {
            areTired = true;
            foreach (var elf in Monster.Monsters.Take(2))
                elf.m_workCapacityLeft = 1;
        }
        if (isMerged || age < 2 || DrawnObject.GetDefObject("Zuvivi_Grass_0") is not { Count: 3 } eggs)
            return;
        var egg = eggs[2];
        if (!egg.Selected)
        {
            egg.Select();
            egg.StartingDrag();
            egg.UpdateDragOrClickTargetCell(Board.Instance!.GetMetaCell(5, 0, 1, 1, OOBErrorTypeID.ShowIfAnyOOB));
        }
        else if (age > 3)
        {
            isMerged = true;
            egg.PlayerDroppedFromDrag();
            egg.Deselect();
        }
    }
}
