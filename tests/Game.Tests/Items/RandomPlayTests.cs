using Zuvivi.Tests.Creatures;

namespace Zuvivi.Tests.Items;

/// <summary>A hand that drags, taps and sells whatever it finds. Whatever it does, the board stays in order.</summary>
public sealed class RandomPlayTests : GameTest
{
    private static readonly string[] kinds =
    [
        "Zuvivi_Grass_0",
        "Dreamflower_1",
        "Dreamflower_2",
        "Element_SoulEgg_5",
        "Dreamflower_3",
        "Mushroom_1",
        "Mushroom_3",
        "Green_Tree_2",
        "Magic_Coin_1_Root",
        "Magic_Coin_2_Root",
        "Life_Orb_1_Root",
        "Treasure_Chest",
        "Zuvivi_Grass_1_Root",
        "GoldStorage_1",
        "MonsterHouse_1",
    ];

    [TestCase(1, 15)]
    [TestCase(7, 4)]
    [TestCase(11, 4)]
    public void TheBoardStaysInOrder(int seed, int kindsThere)
    {
        Camp.Open("11......", "1.......", "........", "........", "........", "~......~");
        var random = new Random(seed);
        for (int i = 0; i < 70; i++)
            Put(random, kindsThere);
        for (int step = 0; step < 400; step++)
        {
            Act(random, kindsThere);
            // A tap may open a panel, such as the offer to wake an elf. Left open, it would pause every moving item.
            if (UIManager.HasUI)
                UIManager.Instance!.CloseAllUI(progressCB: false, isUseTween: false);
            Garden.Run(0.02f + random.NextSingle() * 0.3f);
            Assert.That(WrongCells(), Is.Empty, $"step {step}");
        }
        Garden.Run(5);
        var stuck = DrawnObject
            .GetAllDrawnObjects()
            .Where(item =>
                item.MatchState
                    is MatchStateID.Matching
                        or MatchStateID.ReservedForMatch
                        or MatchStateID.SwoopingToCell
                        or MatchStateID.PostSwoopStillSelected
                        or MatchStateID.Dying
            );
        Assert.That(stuck.Select(item => $"{item} {item.MatchState}"), Is.Empty);
        var displaced = DrawnObject
            .GetAllDrawnObjects()
            .Where(item =>
                item.MatchState == MatchStateID.Idle
                && item is not Monster
                && !item.m_baseAnimComponent.Exists()
                && !Tweener.IsRunning(item.Object)
                && !item.AtOriginalLocalTransform
            );
        Assert.That(displaced, Is.Empty, "pictures stand on their cells");
        Assert.That(
            DrawnObject.GuidMap.Values.Concat(DrawnObject.GetAllDrawnObjects()).Where(item => !item.Exists()),
            Is.Empty,
            "nothing gone is remembered"
        );
        Assert.That(ChainMatchInfo.ChainMatchInfos.Count, Is.Zero, "every chain has ended");
        Assert.That(OwnedMonsterManager.GetOwnedMonstersCount(), Is.EqualTo(Monster.NumMonsters), "each elf has its record");
    }

    private static void Put(Random random, int kindsThere)
    {
        var kind = MatchObjectDefinition.GetDefinition(kinds[random.Next(kindsThere)])!;
        if (Garden.Board.GetEmptyMetaCell(random.Next(7), random.Next(5), kind.WidthInTiles, kind.HeightInTiles) is { } block)
            kind.CreateInMetaCell(block);
    }

    private static void Act(Random random, int kindsThere)
    {
        var items = DrawnObject
            .GetAllDrawnObjects()
            .Where(item => item.Exists() && item.Root.Active && item.IsInASelectableState(true))
            .ToList();
        if (items.Count < 36)
            Put(random, kindsThere);
        if (items.Count == 0)
            return;
        var item = items[random.Next(items.Count)];
        switch (random.Next(8))
        {
            case 0:
                item.Tapped();
                break;
            case 1:
                item.DoubleTapped();
                break;
            case 2 when random.Next(4) == 0:
                item.TrySell(disableConfirm: true, ignoreSellable: false);
                break;
            case 3:
                Put(random, kindsThere);
                break;
            default:
                Drag(item, random);
                break;
        }
    }

    private static void Drag(DrawnObject item, Random random)
    {
        if (!item.IsInADraggableState())
            return;
        item.Select();
        item.StartingDrag();
        for (int moves = random.Next(1, 5); moves > 0 && item.Exists() && !item.IsDying; moves--)
        {
            var place = Board.MapGridToWorld(random.NextSingle() * 9 - 0.5f, random.NextSingle() * 7 - 0.5f);
            if (!item.RequiresCellPlacement)
            {
                item.SetRootPosition(place);
                item.OnDrag(0.1f, 0.1f);
            }
            else if (Garden.Board.InBounds_WorldSpace(place, alsoCheckForNullInternalCells: true))
            {
                item.UpdateDragOrClickTargetCell(Garden.Board.GetMetaCell_CenteredOn(place.X, place.Y, item));
            }
            Garden.Run(random.NextSingle() * 0.25f);
        }
        if (!item.Exists())
            return;
        item.PlayerDroppedFromDrag();
        item.LetGo();
    }

    private static List<string> WrongCells()
    {
        var wrong = new List<string>();
        foreach (var cell in Garden.Board.LivingCells.Concat(Garden.Board.DeadCells))
            if (cell.m_occupant is { } item && (!item.Exists() || item.m_metaCell?.Contain(cell) != true))
                wrong.Add($"{cell} holds {item}, which is {(item.Exists() ? "elsewhere" : "gone")}");
        foreach (var item in DrawnObject.GetAllDrawnObjects())
            if (
                item.Exists()
                && item.RequiresCellPlacement
                && item.m_metaCell is { } block
                && !block.IsFullyOccupiedBy(item, requireSizeParity: true)
                && !block.IsOverlapObject(item)
            )
                wrong.Add($"{item} isn't where it thinks it is");
            else if (item.Exists() && item.RequiresCellPlacement && item.m_metaCell is null && item.MatchState == MatchStateID.Idle)
                wrong.Add($"{item} lies nowhere");
        return wrong;
    }
}
