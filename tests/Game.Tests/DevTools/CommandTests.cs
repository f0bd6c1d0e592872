using Zuvivi.Tests.App;

namespace Zuvivi.Tests.DevTools;

public sealed class CommandTests : SavedGameTest
{
    [Test]
    public void CommandsRunInTheirOrder()
    {
        using var game = new RunningGame(Folder).StartUp();
        int coins = Currencies.Emblems;
        Assert.That(game.Run("GIVE emblems 30; give \"Emblems\"  -10; help"), Does.Contain("give Emblems 500"));
        Assert.That(Currencies.Emblems, Is.EqualTo(coins + 20));
    }

    [Test]
    public void TheBoardIsOpenedFilledMergedAndCleared()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("open B; heal; place Fruit_Plum 7; wait 2; merge");
        Assert.That((Count("Fruit_Plum"), Count("Fruit_Pear") >= 2, Game.CampAllowChainReactions), Is.EqualTo((1, true, true)));
        Assert.That(Board.Instance!.m_fogMap!.FogAreas.Where(area => area.Value.Exists()).Select(area => area.Key), Has.No.Member(FogGroupID.B).And.Member(FogGroupID.C));
        game.Run("clear items");
        Assert.That(Count("Fruit_Plum"), Is.Zero);

        static int Count(string id) => DrawnObject.GetDefObject(id)?.Count(item => !item.InFog) ?? 0;
    }

    [Test]
    public void TheClockMovesAndAReloadKeepsTheCamp()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("clock 2027-10-30; clock +3d; give Stone 7; finish 0");
        Assert.That((NetworkHelper.ServerUtc.Date, Currencies.GetCurrencyAmount(CurrencyID.Stone)), Is.EqualTo((new DateTime(2027, 11, 2), 37)));
    }

    [TestCase("give Emblems 5; ToString", "There is no command \"ToString\", only")]
    [TestCase("give Gold 5", "\"Gold\" is none of NONE, Emblems")]
    [TestCase("give 1 5", "\"1\" is none of")]
    [TestCase("give Emblems many", "Use it so: give Emblems 500")]
    [TestCase("give Emblems", "Use it so: give Emblems 500")]
    public void ASlipSaysWhatIsPossibleBeforeAnythingRuns(string text, string message) =>
        Assert.That(() => new CommandScript(text, _ => { }), Throws.TypeOf<CommandException>().With.Message.Contains(message));

    [Test]
    public void EachCommandHasANameOfItsOwn() => Assert.That(Command.All.Select(command => command.Name), Is.Unique);
}
