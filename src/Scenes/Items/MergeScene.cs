using System.Text;

namespace Zuvivi.Scenes;

/// <summary>A small garden to try merging: drag things together. It can also show itself how that is done.</summary>
internal sealed class MergeScene : Component
{
    private const string Home = Level.LevelHomeID;

    // Top row first: "~" water, a digit dead land of that level.
    private static readonly string[] land =
    [
        "~~......~",
        "~.......~",
        "2........",
        "22.......",
        "2........",
        "~.......~",
        "~~.....~~",
    ];

    [Scene("merge", Backdrop.None)]
    public static void ByHand() => Show(byItself: false);

    [Scene("merging", Backdrop.None)]
    public static void ByItself() => Show(byItself: true);

    private static readonly (string Kind, int X, int Y)[] things =
    [
        ("Dreamflower_1", 2, 3), ("Dreamflower_1", 3, 3), ("Dreamflower_1", 6, 1),
        ("Dreamflower_2", 4, 4), ("Dreamflower_2", 5, 4), ("Dreamflower_3", 4, 2), ("Dreamflower_3", 5, 2),
        ("PlainGrass", 2, 1), ("PlainGrass", 3, 1), ("PlainGrass", 2, 0), ("PlainGrass", 3, 0), ("PlainGrass", 5, 0),
        ("Mushroom_1", 7, 3), ("Mushroom_1", 7, 4), ("Mushroom_1", 6, 5), ("Zuvivi_Grass_0", 3, 5), ("Magic_Coin_1_Root", 8, 3), ("Life_Orb_1_Root", 2, 5),
        ("Zuvivi_Grass_0", 4, 5), ("Zuvivi_Grass_0", 1, 5), ("Zuvivi_Grass_Chest", 7, 1), ("Green_Tree_1", 8, 4), ("FairyFlower_1", 8, 2),
    ];

    public static void Show(bool byItself)
    {
        Globals.Init();
        ElvesScene.LoadTables();
        OwnedMonsterManager.Init(null);
        Resources.Put(Home, new TextFile(Home, Map()));
        World.Current.SceneLoaded += _ => Begin(byItself);
        World.Current.LoadScene("Scene_Level");
    }

    private static void Begin(bool byItself)
    {
        Game.GameState = GameStateID.InLevel;
        Level.Load(Home)?.LoadComplete_StartPlaying();
        var board = Board.Instance!;
        foreach (var (kind, x, y) in things)
            if (MatchObjectDefinition.GetDefinition(kind) is { } definition)
                definition.CreateInMetaCell(new MetaCell(x, y, definition.WidthInTiles, definition.HeightInTiles), isLevelLoad: true);
        if (Camera.Main is { } camera)
        {
            camera.Size = 3.3f;
            camera.Position = new Vector3(board.CenterX, board.CenterY, camera.Position.Z);
        }
        var scene = new SceneObject("Merge scene").Add<MergeScene>();
        if (byItself)
            scene.StartRoutine(MergeScript.Run());
    }

    // Drives the input manager, as the root object does in the whole game.
    protected override void OnFrame() => InputManager.UpdateTouches();

    protected override void OnLateFrame()
    {
        MasterObjectMover.Instance.LateUpdate_Custom();
        InputManager.FinalUpdate();
    }

    private static string Map()
    {
        var xml = new StringBuilder($"<map width=\"{land[0].Length}\" height=\"{land.Length}\"><tileset firstgid=\"1\" source=\"Tileset/TilesetGround.tsx\"/>");
        foreach (string layer in new[] { "Ground", "Death", "Fog", "Entities", "FogTop", "Flag", "Keys" })
        {
            var tiles = land.SelectMany((row, y) => row.Select((sign, x) => layer switch
            {
                "Ground" => sign == '~' ? 0 : 2 + (x + y) % 2,
                "Death" => char.IsDigit(sign) ? 11 + sign - '0' : 0,
                _ => 0,
            }));
            xml.Append($"<layer name=\"{layer}\" width=\"{land[0].Length}\" height=\"{land.Length}\"><data tiles=\"{string.Join(',', tiles)}\"/></layer>");
        }
        return xml.Append("</map>").ToString();
    }
}
