namespace Zuvivi.Engine;

/// <summary>Draws a game for real, without a screen.</summary>
[Pending]
public sealed class OffscreenHost(HostOptions options) : IDisposable
{
    public HostOptions Options { get; } = options;

    public void Dispose()
    {
    }
}
