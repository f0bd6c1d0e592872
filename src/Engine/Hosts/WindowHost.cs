namespace Zuvivi.Engine;

/// <summary>Runs a game in a window.</summary>
[Pending]
public sealed class WindowHost(HostOptions options) : IDisposable
{
    public HostOptions Options { get; } = options;

    /// <summary>Runs frames until the game or the player ends it. The answer is the program's exit code.</summary>
    /// <param name="begin">Sets the game up, once the window stands.</param>
    public int Run(Action begin)
    {
        begin();
        return 0;
    }

    public void Dispose()
    {
    }
}
