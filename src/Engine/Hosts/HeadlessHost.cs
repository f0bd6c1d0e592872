namespace Zuvivi.Engine;

/// <summary>Runs a game frame by frame without a window, sound or waiting: with scripted input, a manual clock and its own data folder.</summary>
public sealed class HeadlessHost : IDisposable
{
    private readonly Session.Scope scope;

    /// <param name="seed">Seeds the game's random numbers.</param>
    /// <param name="dataFolder">The data folder; by default a temporary one that is deleted with the host.</param>
    public HeadlessHost(int seed = 1, ManualClock? clock = null, string? dataFolder = null)
    {
        Clock = clock ?? new ManualClock();
        Session = new Session(seed, Clock);
        scope = Session.Enter();
        if (dataFolder is null)
            DataFolder.UseTemporary();
        else
            DataFolder.Use(dataFolder);
    }

    public Session Session { get; }

    public ManualClock Clock { get; }

    /// <summary>Scripted mouse and keyboard input.</summary>
    public ScriptedHand Hand { get; } = new();

    /// <summary>Runs so many frames of the game, 60 of them a second by default.</summary>
    public void Frames(int count = 1, float seconds = 1 / 60f)
    {
        for (int i = 0; i < count; i++)
            World.Current.RunFrame(seconds);
    }

    /// <summary>Runs frames until a condition holds.</summary>
    /// <returns>False when it didn't hold within the frame limit.</returns>
    public bool FramesUntil(Func<bool> condition, int atMost = 3600)
    {
        for (int i = 0; i < atMost; i++)
        {
            if (condition())
                return true;
            Frames();
        }
        return condition();
    }

    public void Dispose()
    {
        scope.Dispose();
        Session.Dispose();
    }
}
