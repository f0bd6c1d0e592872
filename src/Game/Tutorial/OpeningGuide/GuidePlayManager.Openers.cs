namespace Zuvivi.Tutorial;

// The finger that shows the first merges of the first three levels.
public static partial class GuidePlayManager
{
    private const string Seedling = "Dreamflower_1";
    private const string Sprout = "Dreamflower_2";
    private const string BrokenStatue = "GaiaStatue_Broken_Root";
    private const string Egg = "Zuvivi_Grass_0";

    /// <summary>The openers' finger, while it shows.</summary>
    public static Component_FingerMove? Finger => My.Play.Finger.OrNone() is { IsActive: true } finger ? finger : null;

    /// <summary>The living neighbours of a cell: down, right, up, left.</summary>
    public static List<Cell> GetCellRoundCombineCellList(Cell cell, bool mustBeFree) =>
        [
            .. new[] { cell.m_down, cell.m_right, cell.m_up, cell.m_left }
                .OfType<Cell>()
                .Where(near => !near.Dead && !(mustBeFree && near.Occupied)),
        ];

    /// <summary>The nearest cell on the grid; of two equally near ones the first.</summary>
    public static Cell? GetMinDistanceCell(List<Cell> cells, Cell target) =>
        cells.MinBy(cell => Math.Abs(cell.m_xIndex - target.m_xIndex) + Math.Abs(cell.m_yIndex - target.m_yIndex));

    /// <summary>One more item can join the two cells.</summary>
    public static bool IsTwoCellGoCombine(Cell cell1, Cell cell2) =>
        AreNeighbors(cell1, cell2) || GetTwoCellRoundCombineCellList(cell1, cell2, false).Count > 0;

    /// <summary>The cells on which a third item would join the two.</summary>
    public static List<Cell> GetTwoCellRoundCombineCellList(Cell cell1, Cell cell2, bool mustBeFree)
    {
        var (first, second) = (GetCellRoundCombineCellList(cell1, mustBeFree), GetCellRoundCombineCellList(cell2, mustBeFree));
        return AreNeighbors(cell1, cell2) ? [.. first.Union(second)] : [.. second.Intersect(first)];
    }

    private static bool AreNeighbors(Cell a, Cell b) => Math.Abs(a.m_xIndex - b.m_xIndex) + Math.Abs(a.m_yIndex - b.m_yIndex) == 1;

    private static void PlayOpener()
    {
        if (Finger is { TimesEnd: true } finished)
            finished.SetActive(false);
        // A player who wins another way must not keep the finger over the celebration.
        if (Game.CurrentLevel is { State: LevelStateID.Complete })
            FinishStep(0);
        else if (guideStep == GUIDE_LEVEL_START_1)
            PlayGuideLevelStart1();
        else if (guideStep == GUIDE_LEVEL_START_2)
            PlayGuideLevelStart2();
        else
            PlayGuideLevelStart3();
    }

    private static void PlayGuideLevelStart1()
    {
        switch (GuideSubStep)
        {
            case 0:
                PointToMerge(CellAt(2, 0), CellAt(2, 1));
                break;
            case 1:
                WaitForMerge(CellAt(2, 1));
                break;
            case 2:
                PointToMerge(CellAt(2, 4), CellAt(2, 3));
                break;
            case 3:
                WaitForMerge(CellAt(2, 3));
                break;
            case 4:
                PointAtThirdFlower();
                break;
            case 5:
                if (AreFlowersStill && !Living(FlowerToMerge).ConvertAll(CellOf).SequenceEqual(My.Play.Cells))
                {
                    Finger?.SetActive(false);
                    FinishSubStep(Living(FlowerToMerge).Count > 2 ? 3 : 5);
                }
                break;
            case 6:
                PointAtSecondStatue();
                break;
            case 7:
                if (My.Play.Items.ConvertAll(CellOf) is [{ } first, { } second] && AreStatuesStill && IsTwoCellGoCombine(first, second))
                    FinishSubStep();
                break;
            case 8:
                My.Play.Cells = My.Play.Items.ConvertAll(CellOf);
                if (
                    My.Play.Cells is [{ } one, { } other]
                    && CellOf(Living(BrokenStatue).Except(My.Play.Items).FirstOrDefault()) is { } third
                )
                    Point(third, GetMinDistanceCell(GetTwoCellRoundCombineCellList(one, other, mustBeFree: true), third));
                break;
            default:
                if (DrawnObject.GetDefObject("GaiaStatue_Fixed_Root") is { Count: > 0 })
                    FinishStep(0);
                // The player has moved one of the two away again.
                else if (My.Play.Items.ConvertAll(CellOf) is [{ }, { }] cells && AreStatuesStill && !cells.SequenceEqual(My.Play.Cells))
                    FinishSubStep(5);
                break;
        }
    }

    private static bool AreStatuesStill =>
        MasterObjectMover.Instance.State == ObjectMovementStateID.None
        && My.Play.Items.TrueForAll(static statue => statue.Idle || statue.Dead);

    // Seedlings are left over when the player has moved them about instead of following the finger.
    private static string FlowerToMerge => Living(Seedling).Count > 2 ? Seedling : Sprout;

    private static bool AreFlowersStill =>
        MasterObjectMover.Instance.State == ObjectMovementStateID.None && Living(FlowerToMerge).TrueForAll(static flower => flower.Idle);

    // With it, whoever follows the finger gets all three stars.
    private static void PointAtThirdFlower()
    {
        if (!AreFlowersStill)
            return;
        var cells = My.Play.Cells = Living(FlowerToMerge).ConvertAll(CellOf);
        foreach (var from in cells.OfType<Cell>())
        {
            if (
                cells.FindAll(cell => cell != from) is not [{ } one, { } other]
                || GetMinDistanceCell(GetTwoCellRoundCombineCellList(one, other, mustBeFree: true), from) is not { } joint
            )
                continue;
            Point(from, joint);
            return;
        }
        // The guardian ends the level, so it waits for the flowers.
        if (cells.Count < 3)
            FinishSubStep(5);
    }

    private static void PointAtSecondStatue()
    {
        var living = Living(BrokenStatue);
        var second = DrawnObject.GetDefObject(BrokenStatue)?.Find(static statue => statue.Dead) ?? living.ElementAtOrDefault(1);
        if (CellOf(living.FirstOrDefault()) is not { } from || CellOf(second) is not { } beside)
            return;
        My.Play.Items = [living[0], second!];
        Point(from, GetMinDistanceCell(GetCellRoundCombineCellList(beside, mustBeFree: false), from));
    }

    private static void PlayGuideLevelStart2()
    {
        switch (GuideSubStep)
        {
            case 0:
                PointToMerge(CellAt(3, 0), CellAt(3, 1));
                break;
            case 1:
                WaitForMerge(CellAt(3, 1));
                break;
            case 2:
                PointToMerge(CellOf(Living(Seedling).ElementAtOrDefault(1)), CellAt(1, 1));
                break;
            case 3:
                WaitForMerge(CellAt(1, 1));
                break;
            case 4:
                PointToMerge(CellOf(Living(Seedling).FirstOrDefault()), CellAt(5, 1));
                break;
            case 5:
                WaitForMerge(CellAt(5, 1));
                break;
            default:
                FinishStep(0);
                break;
        }
    }

    private static void PlayGuideLevelStart3()
    {
        if (GuideSubStep > 0)
        {
            if (DrawnObject.GetDefObject("Zuvivi_Grass_1_Root") is not { Count: > 0 })
                return;
            FinishStep(0);
            QVAnalyticsHelper.Tutorial_Complete();
        }
        else if (DrawnObject.GetDefObject(Egg)?.ConvertAll(CellOf) is [{ } first, { } second, { } third])
        {
            Point(first, GetMinDistanceCell(GetTwoCellRoundCombineCellList(second, third, mustBeFree: false), first));
        }
        else
        {
            FinishStep(0);
        }
    }

    /// <summary>Shows a drag, if both cells exist, and goes to the next substep.</summary>
    private static void Point(Cell? from, Cell? to)
    {
        FinishSubStep();
        if (from is null || to is null)
            return;
        var finger = My.Play.Finger = My.Play.Finger.OrNone()
            ?? Globals.CreateFromTemplateAt("finger", from.Position)!.Get<Component_FingerMove>()!;
        finger.SetActive(true);
        finger.SetMoveTwoTarget(from.Position, to.Position);
        finger.SetStartTarget(from.m_occupant.OrNone());
    }

    private static void PointToMerge(Cell? from, Cell? to)
    {
        My.Play.Items = from?.m_occupant.OrNone() is { } item ? [item] : [];
        Point(CanMergeAt(to) ? from : null, to);
    }

    private static void WaitForMerge(Cell? at)
    {
        if (MasterObjectMover.Instance.State != ObjectMovementStateID.None || CanMergeAt(at))
            return;
        Finger?.SetActive(false);
        FinishSubStep();
    }

    // The player may have merged them another way, or before the game was closed: the opener then starts over, and the level doesn't.
    private static bool CanMergeAt(Cell? cell) =>
        cell is not null
        && My.Play.Items is [var moved]
        && moved.Exists()
        && new[] { cell.m_down, cell.m_right, cell.m_up, cell.m_left }.Count(near =>
            near?.m_occupant.OrNone() is { } equal && equal != moved && equal.Definition == moved.Definition
        ) > 1;

    private static Cell? CellAt(int x, int y) => Board.Instance!.GetCell(x, y, true, true);

    private static Cell? CellOf(DrawnObject? item) => item.OrNone()?.m_metaCell?.Anchor;

    private static List<DrawnObject> Living(string item) => Tools.GetDefAvailableObject(item, removeDead: true, removeInFog: true) ?? [];
}
