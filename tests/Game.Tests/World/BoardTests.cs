/*
 * Checks how text maps become a board, how grid and world positions convert, and how faulty maps
 * are handled. Meadow opens a map, after which the tests read Board.Instance, so opening has to
 * come first. Map rows are written top row first, while cell indices count y from the bottom. A
 * tilde is water and makes no cell.
 */
namespace Zuvivi.Tests.Worlds;

public sealed class BoardTests : GameTest
{
    [Test]
    public void MapBecomesLand()
    {
        string[] map = ["~AA~", "..15", "~..~"];
        Meadow.Open(map);
        Assert.That(Meadow.Picture(), Is.EqualTo(map));
        var board = Board.Instance!;
        // Twelve characters less four of water leave eight cells. Cell (1, 0) is the second
        // character of the last row, so its left neighbour is water and null.
        Assert.That(board.AllCells, Has.Count.EqualTo(8));
        Assert.That(board.GetCellByBoardIndex(1, 0)!.m_up, Is.SameAs(board.GetCellByBoardIndex(1, 1)));
        Assert.That(board.GetCellByBoardIndex(1, 0)!.m_left, Is.Null);
    }

    /// <summary>
    /// The mapping is linear without an offset, so the second and third cases give its two axes.
    /// The last case combines them: x is 12.5 * 1.202107 - 7.25 * 0.49975 = 11.40315.
    /// </summary>
    [TestCase(0, 0, 0, 0)]
    [TestCase(1, 0, 1.202107f, 0.261094f)]
    [TestCase(0, 1, -0.49975f, 0.60745f)]
    [TestCase(12.5f, 7.25f, 11.40315f, 7.66769f)]
    public void GridAndWorldAgree(float gridX, float gridY, float worldX, float worldY)
    {
        var world = Board.MapGridToWorld(gridX, gridY);
        Assert.That(Vector2.Distance(world, new Vector2(worldX, worldY)), Is.LessThan(0.0001f));
        Assert.That(Vector2.Distance(Board.MapWorldToGrid(world), new Vector2(gridX, gridY)), Is.LessThan(0.0001f));
    }

    [Test]
    public void CellUnderThePointerIsLit(
        [Values(1280, 1920, 2560)] int width,
        [Values(720, 1440)] int height,
        [Values(3.02f, 8f)] float zoom
    )
    {
        // The screen is resized before the map opens, and the camera is set after it, so pointer
        // positions are computed from the final view.
        Screen.Resize(width, height);
        Meadow.Open("....", "..A.", "....");
        var (board, camera) = (Board.Instance!, Camera.Main!);
        camera.Size = zoom;
        camera.Position = new Vector3(2, 1, -10);
        var light = World.Current.FindFirst<PointedCell>()!;
        foreach (var cell in board.AllCells)
        {
            // Near its right corner, so that a slip of a few pixels shows.
            var at = camera.WorldToScreen(new Vector3(Board.MapGridToWorld(cell.m_xIndex + 0.95f, cell.m_yIndex + 0.05f), 0));
            // The light follows the pointer when a frame runs, so the move is fed first and the
            // result read after the frame.
            Input.Feed(InputEvent.Move(new Vector2(at.X, at.Y)));
            World.Current.RunFrame(1 / 60f);
            // The fogged cell is visited as well, and there the light must go out.
            Assert.That(light.Object.Get<SpriteRenderer>()!.Visible, Is.EqualTo(!cell.Fogged), $"{cell}");
            if (!cell.Fogged)
                Assert.That(light.Position, Is.EqualTo(cell.Position));
        }
    }

    [Test]
    public void BadMapsAreReportedAndPlayable()
    {
        string map = Meadow.Map(["..A.", "...."]);
        // The 4000 is the second entry of the first data row, which is the top one, so in a map
        // two rows high the message names cell [1, 1]. The search text must match the map's
        // exactly, or Replace changes nothing and the expected messages don't come.
        string unknownTile = map.Replace(
            "<layer name=\"Death\" width=\"4\" height=\"2\"><data tiles=\"0,0,",
            "<layer name=\"Death\" width=\"4\" height=\"2\"><data tiles=\"0,4000,"
        );
        Session.Log.Expect("Trying to access tile ID [4000] that doesn't exist. For map layer: Death at cell [1, 1]");
        Session.Log.Expect("could not find a tile with the global ID: 4000");
        Meadow.OpenMap(unknownTile);
        Assert.That(Meadow.Picture(), Is.EqualTo(new[] { "..A.", "...." }));

        Session.Log.Expect("Found a layer size mismatch");
        // Two by four holds as many tiles as four by two, so only comparing the dimensions reveals
        // the mismatch.
        Meadow.OpenMap(map.Replace("<layer name=\"Death\" width=\"4\" height=\"2\">", "<layer name=\"Death\" width=\"2\" height=\"4\">"));
        Assert.That(Meadow.Picture(), Is.EqualTo(new[] { "..A.", "...." }));

        // This changes the level's data for the rest of the test, so it comes after the openings
        // that need the goal. The last map has no fog and isn't affected.
        LevelDataManager.LevelData[Level.LevelHomeID]!.FogGoals.Remove(FogGroupID.A);
        Session.Log.Expect("The fog A of level Level_Home has no goal, first at cell [2, 1]");
        Meadow.OpenMap(map);
        Assert.That(Meadow.Picture(), Is.EqualTo(new[] { "..A.", "...." }));

        Session.Log.Expect("has no ground");
        Assert.That(Meadow.Open("~~", "~~"), Is.Not.Null);
    }

    /// <summary>
    /// Unlike the faulty maps above, which still open, these give null and leave no current level.
    /// </summary>
    [TestCase("<!DOCTYPE map [<!ENTITY a SYSTEM \"file:///etc/hostname\">]><map>&a;</map>", TestName = "Map with a document type")]
    [TestCase("<map><layer", TestName = "Map that is cut off")]
    [TestCase("", TestName = "Empty map")]
    public void UnreadableMapsOpenNothing(string map)
    {
        Session.Log.Expect("[Level error] levelName:Level_Home");
        Assert.That(Meadow.OpenMap(map), Is.Null);
        Assert.That(Game.CurrentLevel, Is.Null);
    }

    [Test]
    public void FreeRoomIsFoundNearAndOnLand()
    {
        Meadow.Open("...~", ".A.1", "....");
        var board = Board.Instance!;
        var corner = board.GetCellByBoardIndex(3, 1)!;
        // The cell at (3, 2) above is water, so the search has to settle on existing land that is
        // neither dead nor fogged, at most one column away.
        var free = board.GetEmptyCellNear(corner.Center, -1, CellProximitySearchTypeID.PreferCloser, allowDeadCells: false);
        Assert.That(
            free,
            Is.Not.Null.And.Matches<Cell>(static cell => cell is { Dead: false, Fogged: false } && Math.Abs(cell.m_xIndex - 3) <= 1)
        );
        // A block of two by two from (2, 1) covers columns 2 to 3 and rows 1 to 2, including the
        // water at (3, 2). One row lower it covers land only.
        Assert.That(board.WouldMetaCellBeOutOfBounds_OrOverNullCell(2, 1, 2, 2, OOBErrorTypeID.SuppressErrors), Is.True, "over water");
        Assert.That(board.WouldMetaCellBeOutOfBounds_OrOverNullCell(2, 0, 2, 2, OOBErrorTypeID.SuppressErrors), Is.False);
        // Having the corner cell as its opposite anchor means the block spans (2, 0) to (3, 1),
        // rather than reaching past column 3.
        Assert.That(
            board.GetMetaCell_CenteredOn(corner.Center.X, corner.Center.Y, 2, 2)!.OppositeAnchor,
            Is.SameAs(corner),
            "kept on the board"
        );
    }
}
