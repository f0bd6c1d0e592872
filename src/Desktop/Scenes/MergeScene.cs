using System.Text;

namespace Zuvivi.Desktop.Scenes;

/// <summary>A small garden to try merging: drag things together. It can also show itself how that is done.</summary>
internal sealed class MergeScene : Component
{
    private const string Home = Level.LevelHomeID;
    private const float DragAfter = 12;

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

    private static readonly (string Kind, int X, int Y)[] things =
    [
        ("Dreamflower_1", 2, 3), ("Dreamflower_1", 3, 3), ("Dreamflower_1", 6, 1),
        ("Dreamflower_2", 4, 4), ("Dreamflower_2", 5, 4), ("Dreamflower_3", 4, 2), ("Dreamflower_3", 5, 2),
        ("PlainGrass", 2, 1), ("PlainGrass", 3, 1), ("PlainGrass", 2, 0), ("PlainGrass", 3, 0), ("PlainGrass", 5, 0),
        ("Mushroom_1", 7, 3), ("Mushroom_1", 7, 4), ("Mushroom_1", 6, 5), ("Zuvivi_Grass_0", 4, 6), ("Magic_Coin_1_Root", 8, 3), ("Life_Orb_1_Root", 2, 5),
    ];

    private DrawnObject? held;
    private Vector2 pressedAt;
    private bool isDragging;

    public static void Show(bool byItself)
    {
        Globals.Init();
        LootTable.LoadLootTables();
        MatchRecipe.LoadRecipes();
        var (state, fraction) = (DataLoadStateID.MoreDataToLoad, 0f);
        while (state != DataLoadStateID.AllDataLoaded)
            MatchObjectDefinition.LoadMatchObjectDefs(ref state, ref fraction);
        LevelDataManager.LoadLevelData();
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

    // After the items, as hands do.
    protected override void OnLateFrame()
    {
        var at = Globals.Vec2(InputManager.MouseFingerPositionWorldSpace);
        if (Input.WasPressed())
        {
            pressedAt = Input.Pointer;
            held = Globals.GetObjectUnderScreenPoint(pressedAt.X, pressedAt.Y);
            if (held?.IsInASelectableState(checkTutorial: true) != true)
                held = null;
            held?.Select();
        }
        if (held.OrNone() is not { } item)
            return;
        if (!isDragging && Input.IsHeld() && Vector2.Distance(Input.Pointer, pressedAt) > DragAfter && item.IsInADraggableState())
        {
            isDragging = true;
            item.StartingDrag();
        }
        if (isDragging && Input.IsHeld())
            Drag(item, at);
        if (!Input.WasReleased())
            return;
        if (isDragging)
            item.PlayerDroppedFromDrag();
        else
            item.Tapped();
        item.Deselect();
        (held, isDragging) = (null, false);
    }

    private static void Drag(DrawnObject item, Vector2 at)
    {
        if (item.RequiresCellPlacement && Board.Instance!.InBounds_WorldSpace(at, alsoCheckForNullInternalCells: true))
            item.UpdateDragOrClickTargetCell(Board.Instance.GetMetaCell_CenteredOn(at.X, at.Y, item));
        if (!item.Dragging_CanBeMovedMOM)
            return;
        var way = at - item.Position2D;
        item.SetRootPosition(at);
        item.OnDrag(way.X, way.Y);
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
