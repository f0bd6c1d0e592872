namespace Zuvivi.Tests.App;

/// <summary>The whole game from its first scene on, with its own content, without a window.</summary>
public sealed class StartTests
{
    private string folder = "";

    [SetUp]
    public void MakeFolder() => folder = Directory.CreateTempSubdirectory("zuvivi").FullName;

    [TearDown]
    public void DeleteFolder() => Directory.Delete(folder, recursive: true);

    [Test]
    public void FirstStartLeadsHome()
    {
        using var game = new RunningGame(folder);
        game.StartUp();
        Assert.That(Game.InAHomeArea, Is.True);
        Assert.That(Game.CurrentLevel!.ID, Is.EqualTo(Level.LevelHomeID));
    }
}
