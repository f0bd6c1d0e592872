using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Items;

/// <summary>A click uses up what it pays for, and one that came to nothing uses up nothing.</summary>
public sealed class PaidOnceTests : SavedGameTest
{
    [Test]
    public void ACupIsDrunkOnceAndWaitsWhileEnergyIsFull()
    {
        using var game = new RunningGame(Folder).StartUp();
        var cup = Place(game, "Energy_1");
        int full = Currencies.Energy;
        Click(game, cup);
        Assert.That((Currencies.Energy, cup.Exists()), Is.EqualTo((full, true)));
        Currencies.Energy = 3;
        Click(game, cup);
        Click(game, cup);
        Assert.That((Currencies.Energy, cup.Exists()), Is.EqualTo((4, false)));
        using var again = game.Restart(kill: true);
        Assert.That((Currencies.Energy, Garden.Count("Energy_1")), Is.EqualTo((4, 0)));
    }

    [TestCase("Element_InfiniteEnergy")]
    [TestCase("Elf_Energy_1")]
    public void ADeclinedQuestionCanBeAskedAgain(string kind)
    {
        using var game = new RunningGame(Folder).StartUp();
        var item = Place(game, kind);
        for (int i = 0; i < 3; i++)
        {
            Click(game, item);
            game.Panel<PopupUIBase>();
            game.Host.Hand.Type(Key.Escape);
            game.Until(() => !UIManager.HasUI);
            game.Host.Frames(30);
        }
        // So older games left it.
        item.m_tapsLeft = 0;
        using var again = game.Restart();
        item = DrawnObject.GetDefObject(kind)!.Single();
        game.Host.Frames(10);
        Click(again, item);
        var question = again.Panel<PopupUIBase>();
        again.Click(
            (question as UIPanel_CommonPopupDoubleBtn)?.btnRight?.Object
                ?? question.Object.GetAllBelow<KitButton>().First(static button => button.Object.Name != "CloseBtn").Object
        );
        again.Until(() => !item.Exists());
    }

    [TestCase(20, false, false, Description = "a double click")]
    [TestCase(180, false, true)]
    [TestCase(270, false, false, Description = "its question is gone")]
    [TestCase(90, true, false, Description = "the question was about another place")]
    public void ALanternThatWouldHealNothingIsUsedWhenItsQuestionIsAnswered(int framesBetween, bool isMoved, bool isUsed)
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("heal; wait 5");
        var lantern = Place(game, "Life_Orb_1_Root");
        game.Host.Hand.Tap(lantern.DrawnCenter);
        if (isMoved)
            game.Host.Hand.Drag(
                lantern.DrawnCenter,
                new Vector3(Board.Instance!.EmptyLivingCells.MinBy(cell => Vector2.Distance(cell.Center, lantern.Position2D))!.Center, 0),
                30
            );
        game.Host.Frames(framesBetween);
        Click(game, lantern);
        Assert.That(lantern.Exists(), Is.EqualTo(!isUsed));
    }

    [Test]
    public void WhoeverIsAskedBeforeEachUseHasTimeToUseALanternThatWouldHealNothing()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("heal; wait 5");
        Game.TapConfirmSettingOn = true;
        var lantern = Place(game, "Life_Orb_1_Root");
        for (int clicks = 0; clicks < 2; clicks++)
        {
            game.Host.Hand.Tap(lantern.DrawnCenter);
            game.Host.Frames(100);
            game.Click(Board.InWorldUIRoot!.GetBelow<Component_ConfirmButton>()?.Object);
            game.Host.Frames(120);
        }
        Assert.That(lantern.Exists(), Is.False);
    }

    [TestCase(false)]
    [TestCase(true, Description = "it lands while the button is down")]
    public void APileThatIsClickedOnItsWayIntoAMergeIsMergedAndNotPaid(bool landsInHand)
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("clear items");
        game.Host.Frames(60);
        var free = Board.Instance!.EmptyLivingCells;
        var first = free.First(cell => Next(cell) is not null);
        Cell[] cells = [first, Next(first)!, free.MinBy(cell => Math.Abs(Vector2.Distance(cell.Center, first.Center) - 5))!];
        var piles = Array.ConvertAll(cells, static cell =>
            MatchObjectDefinition.GetDefinition("Premium_4_Root")!.CreateInMetaCell(new MetaCell(cell))!
        );
        CameraManager.Instance!.CenterAt(first.Center.X, first.Center.Y);
        game.Host.Frames(60);
        int gems = Currencies.Premium;
        var hand = game.Host.Hand;
        hand.Drag(piles[2].DrawnCenter, piles[1].DrawnCenter, frames: 4);
        hand.Wait(4);
        if (landsInHand)
            game.Until(() => Vector2.Distance(piles[2].Position2D, cells[1].Center) < 0.7f);
        hand.Press(piles[2].DrawnCenter);
        Assert.That((MasterObjectMover.Instance.ActiveObject, piles[2].MatchState), Is.EqualTo((piles[2], MatchStateID.SwoopingToCell)));
        if (landsInHand)
            game.Until(() => piles[2].MatchState == MatchStateID.PostSwoopStillSelected);
        hand.Release();
        game.Host.Frames(240);
        Assert.That((Currencies.Premium - gems, Garden.Count("Premium_4_Root"), Garden.Count("Premium_5_Root")), Is.EqualTo((0, 0, 1)));

        Cell? Next(Cell cell) => free.Find(other => (other.m_xIndex, other.m_yIndex) == (cell.m_xIndex + 1, cell.m_yIndex));
    }

    [Test]
    public void AnOpenedEggIsntThereAgainAfterAKill()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Host.Frames(120);
        var egg = Place(game, "Mystery_Egg_1");
        game.Host.Frames(2);
        QVSaveLoad.AutoSaveLevel();
        var before = Things();
        game.Host.Hand.Tap(egg.DrawnCenter);
        game.Host.Frames(40);
        string[] rolled = [.. Things().Except(before)];
        using var again = game.Restart(kill: true);
        Assert.That((rolled.Length, Garden.Count("Mystery_Egg_1")), Is.EqualTo((1, 0)));
        Assert.That(Things(), Is.SupersetOf(rolled));

        static string[] Things() => [.. DrawnObject.GetSaveList().Select(static item => $"{item.GetTemplateName} {item.m_guid}")];
    }

    private static DrawnObject Place(RunningGame game, string kind)
    {
        var before = DrawnObject.GetDefObject(kind)?.ToArray() ?? [];
        game.Run($"place {kind} 1");
        game.Host.Frames(60);
        return DrawnObject.GetDefObject(kind)!.Except(before).Single();
    }

    private static void Click(RunningGame game, DrawnObject item)
    {
        if (item.Exists())
            game.Host.Hand.Tap(item.DrawnCenter);
        game.Host.Frames(45);
    }
}
