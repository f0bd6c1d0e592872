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
