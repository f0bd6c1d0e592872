/*
 * Runs SortItemManager on a real home level in a headless game and checks that no item gets lost,
 * whether the sort finishes, runs out of time or lacks room. Each test calls Load first, which
 * starts the host and plays a plain map of the given size, then fills cells with Put and sorts. An
 * error that a test provokes is announced to the session's log beforehand, and the teardown holds
 * the log against these announcements before it disposes the host.
 */
namespace Zuvivi.Tests.Stores;

public sealed class TidyingTests
{
    private const string LargeItem = "LifeTree_1";

    private HeadlessHost host = null!;

    private static SortItemManager Sorter => SortItemManager.Instance;

    [TearDown]
    public void End()
    {
        // StillExpected must be empty too, so a test also fails when an error that it announced
        // never came.
        Assert.That(
            (Session.Log.UnexpectedErrors.Count, Session.Log.StillExpected.Count),
            Is.EqualTo((0, 0)),
            string.Join('\n', Session.Log.UnexpectedErrors)
        );
        host.Dispose();
    }

    [TestCase(false)]
    [TestCase(true)]
    public void AFullCampKeepsEveryItemAlsoWhenTimeRunsOut(bool outOfTime)
    {
        string[] kinds = ["Dreamflower_4", "Green_Tree_2", "Mushroom_3"];
        Load(40, 40);
        // Adding the row number shifts the pattern, so that neighbours in a row or column differ
        // in kind: (0, 0) gets kind 0, (1, 0) kind 1 and (0, 1) kind 41 % 3 = 2. The items fill
        // rows 0 to 36 and half of row 37.
        var items = Enumerable.Range(0, 1500).Select(i => Put(kinds[(i + i / 40) % 3], i % 40, i / 40)).ToList();
        host.Frames(2);
        if (outOfTime)
        {
            Sorter.TimeLimit = TimeSpan.Zero;
            Session.Log.Expect("-- sort item elapsed exceed 5s.");
        }
        Sorter.SortItem(false);

        // The link is checked both ways: if two items claimed one cell, its anchor could name only
        // one of them and the count would fall short.
        Assert.That(items.Count(static item => item.Exists() && item.m_metaCell?.Anchor!.m_occupant == item), Is.EqualTo(1500));
        // No frame has run since the sort, so the records must already hold the final places.
        var saved = DrawnObject
            .GetSaveDataForAllDrawnObjects()
            .ToDictionary(static record => record.m_guid, static record => Globals.Vec2(record.m_position));
        Assert.That(
            items.Count(item => saved[item.m_guid] == item.m_metaCell!.Center),
            Is.EqualTo(1500),
            "a save during the glide holds the new places"
        );
        // Order, along y within each x, is only asked of a sort that finished.
        if (!outOfTime)
        {
            Assert.That(
                items
                    .OrderBy(static item => (item.m_metaCell!.m_xCellIndexLowerLeft, item.m_metaCell.m_yCellIndexLowerLeft))
                    .Select(static item => item.GetTemplateName),
                Is.Ordered.Using((IComparer<string>)StringComparer.Ordinal)
            );
        }
    }

    [Test]
    public void AnItemWithoutRoomGoesIntoAnOrbWithItsLootAndGuid()
    {
        Load(2, 3);
        var large = Put(LargeItem, 0, 0);
        DrawnObject[] small = [Put("Mushroom_3", 0, 2), Put("Dreamflower_4", 1, 2)];
        host.Frames(2);
        large.CustomLootBundle.AddLoot("Dreamflower_2");
        var guid = large.m_guid;
        Session.Log.Expect("not find metaCell when sorting");
        Sorter.Sort(false);
        Assert.That(Sorter.extraOrbs[0].Position2D, Is.EqualTo(new Vector2(15, 9)));
        host.Frames(2);

        // In name order the small items take (0, 0) and (0, 1), and what stays free has no room
        // for the large one.
        Assert.That(
            small.Select(static item => (item.m_metaCell!.m_xCellIndexLowerLeft, item.m_metaCell.m_yCellIndexLowerLeft)),
            Is.EqualTo(new[] { (0, 1), (0, 0) })
        );
        var kept = Sorter.extraOrbs.Single().CustomLootBundle.InstanceLoot.Single();
        Assert.That(
            (kept.m_templateName, kept.m_guid, kept.m_customLootData!.m_lootTemplateNames!.Single()),
            Is.EqualTo((LargeItem, guid, "Dreamflower_2"))
        );
        Assert.That(large.Exists(), Is.False);
    }

    private static DrawnObject Put(string name, int x, int y)
    {
        var kind = MatchObjectDefinition.GetDefinition(name)!;
        return kind.CreateInMetaCell(Board.Instance!.GetEmptyMetaCell(x, y, kind.WidthInTiles, kind.HeightInTiles)!)!;
    }

    private void Load(int width, int height)
    {
        host = new HeadlessHost();
        Globals.Init();
        LootTable.LoadLootTables();
        MatchRecipe.LoadRecipes();
        // The definitions load in portions, with the progress carried from call to call in these
        // two.
        var (state, fraction) = (DataLoadStateID.MoreDataToLoad, 0f);
        while (state != DataLoadStateID.AllDataLoaded)
            MatchObjectDefinition.LoadMatchObjectDefs(ref state, ref fraction);
        LevelDataManager.LoadLevelData();
        OwnedMonsterManager.Init(null);
        // In this map format 0 means no tile, so Ground covers the level while Death and Fog stay
        // empty.
        string map =
            $"<map><tileset firstgid=\"1\" source=\"TilesetGround.tsx\"/>{Layer("Ground", 2)}{Layer("Death", 0)}{Layer("Fog", 0)}</map>";
        Resources.Put(Level.LevelHomeID, new TextFile(Level.LevelHomeID, map));
        World.Current.LoadScene("Scene_Level");
        host.Frames();
        Game.GameState = GameStateID.InLevel;
        Level.Load(Level.LevelHomeID)!.LoadComplete_StartPlaying();
        host.Frames(5);

        string Layer(string name, int gid) =>
            $"<layer name=\"{name}\" width=\"{width}\" height=\"{height}\"><data tiles=\"{string.Join(',', Enumerable.Repeat(gid, width * height))}\"/></layer>";
    }
}
