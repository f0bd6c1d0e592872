namespace Zuvivi.Scenes;

/// <summary>Still examples of the game's screens, built from the kit alone, over a camp that is a month old.</summary>
internal static class ScreenScenes
{
    // Back row first. A dot is bare grass, ~ fog, a letter what stands there.
    private static readonly string[] camp =
    [
        "~~~~~~~~~~~~~~~~~~",
        "~~~~~~~~~~~~~~~~~~",
        "~~~~~~~~~~~~~~~~~~",
        "~~~~~~~t.t~~~~~~~~",
        "~~~~tUT.....t.~~~~",
        "~~~t.V..H..J..U~~~",
        "~~~T..........Tt~~",
        "~~t..Mm..L...G..~~",
        "~~...nmm.....B..t~",
        "~t.w......ccC...T~",
        "~..wffF....c....R.",
        "t...ffP..eeN..rr..",
        "..t..A...ee....r.t",
        ".t..b.k.kK..o.s..t",
    ];

    private static readonly Dictionary<char, string> things = new()
    {
        ['t'] = "Green_Tree_3",
        ['T'] = "Green_Tree_5",
        ['U'] = "Green_Tree_4",
        ['V'] = "Green_Tree_7",
        ['H'] = "MonsterHouse_1",
        ['J'] = "MonsterHouse_2",
        ['m'] = "Mushroom_4",
        ['n'] = "Mushroom_5",
        ['M'] = "Mushroom_7",
        ['f'] = "Dreamflower_4",
        ['F'] = "Dreamflower_5",
        ['P'] = "Dreamflower_7",
        ['A'] = "Dreamflower_8",
        ['L'] = "FairyFlower_5",
        ['G'] = "GoldStorage_2",
        ['B'] = "StoneStorage_2",
        ['c'] = "Magic_Coin_3_Root",
        ['C'] = "Magic_Coin_4_Root",
        ['e'] = "Zuvivi_Crimson_0",
        ['N'] = "Zuvivi_Toadstool_Nest",
        ['r'] = "RainbowFlower_3",
        ['R'] = "RainbowFlower_5",
        ['k'] = "Treasure_Chest_2",
        ['K'] = "Life_Orb_3_Root",
        ['w'] = "FairyFlower_3",
        ['b'] = "Bush_2",
        ['o'] = "Fruit_Basket",
        ['s'] = "Garden_Stone_2",
    };

    private static readonly (string Figure, float X, float Y, string Clip)[] elves =
    [
        ("Zuvivi_Toadstool_4_Root", 8.2f, 6.4f, "idle"), ("Zuvivi_Crimson_3_Root", 11.6f, 6.6f, "cheer"), ("Zuvivi_Grass_2_Root", 8.4f, 4.3f, "work"),
        ("Zuvivi_Pegasus_2_Root", 13.3f, 3.2f, "idle"), ("Zuvivi_Butterfly_3_Root", 7.6f, 1.8f, "idle"),
    ];

    [Scene("screen-kit", Backdrop.None)]
    public static void KitExample() => Open("Example_Kit");

    private static void Open(string template)
    {
        MakeCamp();
        var root = UiRoot.Create("Screens", "CommonUI", 20).Object;
        root.Add<ClipPanel>();
        DemoUi.Place(template, root, 0, 0);
    }

    private static void MakeCamp()
    {
        int wide = camp[0].Length, deep = camp.Length;
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.IsMain, camera.Size, camera.LayerMask) = (true, 5.7f, Layers.Mask("Default", "World"));
        camera.Position = new Vector3(BoardPlaces.At(wide / 2f + 0.2f, deep / 3f), -10);

        var low = new Vector2(0, 0.23f);
        camera.Object.Add<DemoWater>().Surround([new(BoardPlaces.At(0, 0) - low, BoardPlaces.At(wide, 0) - low, BoardPlaces.At(wide, deep), BoardPlaces.At(0, deep))]);
        for (int y = deep - 1; y >= 0; y--)
            for (int x = 0; x < wide; x++)
                MakeCell(x, y, camp[deep - 1 - y][x]);
        foreach (var (figure, x, y, clip) in elves)
            DemoElf.Make(figure, clip, x, y);
    }

    private static void MakeCell(int x, int y, char kind)
    {
        var at = BoardPlaces.Middle(x, y);
        bool isEven = (x + y) % 2 == 0;
        BoardScene.Picture(isEven ? "grass_1" : "grass_2", at, "Board", 0);
        if (x == 0)
            BoardScene.Picture("wall_l", at, "Board", 1);
        if (y == 0)
            BoardScene.Picture("wall_r", at, "Board", 1);
        if (kind == '~')
            BoardScene.Picture(isEven ? "fog_1" : "fog_2", at, "Items", 0).Object.LocalScale = new Vector3(1.18f, 1.18f, 1);
        else if (things.TryGetValue(kind, out string? thing))
            DemoThing.Make(thing, x, y, isDead: false);
    }
}
