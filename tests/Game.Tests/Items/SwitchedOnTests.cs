using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Items;

/// <summary>What only the columns of the item sheets switch on.</summary>
public sealed class SwitchedOnTests : SavedGameTest
{
    private RunningGame game = null!;

    [SetUp]
    public void StartGame() => game = new RunningGame(Folder).StartUp();

    [TearDown]
    public void EndGame() => game.Dispose();

    [Test]
    public void AChestOpensOnlyAfterTheQuestionWhenThePlayerWantsToBeAsked()
    {
        Game.TapConfirmSettingOn = true;
        game.Run("place Treasure_Chest 1; wait 1; focus Treasure_Chest; wait 2");
        var chest = DrawnObject.GetDefObject("Treasure_Chest")!.Single(static item => !item.IsIcon);
        var lid = new Vector3(chest.X, Globals.GetTotalBounds(chest.Object).Max.Y - 0.1f, 0);
        game.Host.Hand.Tap(lid);
        game.Host.Hand.Tap(lid);
        game.Host.Frames(60);
        Assert.That(chest.HasTapsAvailable, "the question opens under the hand, and a double click doesn't answer it");
        game.Click(Board.InWorldUIRoot!.GetBelow<Component_ConfirmButton>()?.Object);
        game.Until(() => !chest.Exists() || !chest.HasTapsAvailable);
    }

    [TestCase("Dreamflower_2")]
    [TestCase("Green_Tree_3")]
    [TestCase("Mushroom_4")]
    public void AMergeMayBringSomethingSmall(string output)
    {
        var bonus = MatchObjectDefinition.GetDefinition(output)!.ChainBonusLootTable!;
        string[] drops = [.. Enumerable.Range(0, 100).Select(_ => bonus.DropTemplate()!).Distinct()];
        Assert.That(drops, Is.Not.Empty);
        Assert.That(
            drops.Select(static drop => MatchObjectDefinition.GetDefinition(drop)!),
            Has.All.Matches<MatchObjectDefinition>(static drop =>
                drop is { ItemLevel: 1, CurrencyTypeStored: CurrencyID.NONE } && !drop.HasCategory(CategoryID.Coins)
            )
        );
    }

    [Test]
    public void PumpkinKitesFlyWhileHalloweenRuns()
    {
        Assert.That(WindLoot.FlyADWindLoot(), Is.EqualTo("FlyAD_Root"));
        game.Run("event-open Halloween; wait 2");
        Assert.That(WindLoot.FlyADWindLoot(), Is.EqualTo("FlyAD_Halloween"));
        UIManager.Show(new UIPanelData_FlyAD(null));
        game.Run("wait 1");
        Assert.That(
            game.Panel<UIPanel_FlyAD>().Object.Find("Kite")!.Find("Picture")!.Get<SpriteWidget>()!.SpriteName,
            Is.EqualTo("FlyAD_Halloween")
        );
    }
}
