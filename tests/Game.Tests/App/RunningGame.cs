namespace Zuvivi.Tests.App;

/// <summary>One run of the program with its own content, from its start to its end.</summary>
internal sealed class RunningGame(string folder) : IDisposable
{
    public HeadlessHost Host { get; } = new(dataFolder: folder);

    /// <summary>Runs until the player can play.</summary>
    public RunningGame StartUp()
    {
        AppLoader.StartGame();
        WaitForLevel();
        return this;
    }

    public void WaitForLevel() =>
        Assert.That(Host.FramesUntil(() => Game.GameState == GameStateID.InLevel), Is.True, "the game never got to its level");

    /// <summary>The player closes the window.</summary>
    public void Close()
    {
        World.Current.TellQuit();
        Dispose();
    }

    public void Dispose()
    {
        var errors = Session.Log.UnexpectedErrors.ToArray();
        Host.Dispose();
        Assert.That(errors, Is.Empty, "errors were reported");
    }
}
