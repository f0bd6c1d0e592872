namespace Zuvivi.Engine;

/// <summary>
/// Draws this thread's game for real without a screen, frame by frame. It needs OpenGL, and belongs to one thread.
/// </summary>
public sealed class OffscreenHost : IDisposable
{
    private readonly SdlWindow window;

    /// <exception cref="HostFailure">OpenGL isn't to be had here.</exception>
    public OffscreenHost(HostOptions options) => window = new SdlWindow(options, isOffscreen: true);

    /// <summary>Runs so many frames of so many seconds each.</summary>
    /// <param name="draws">False to get through frames quickly that nobody will see.</param>
    public void Run(int frames, float seconds = 1 / 60f, bool draws = true)
    {
        Stage.SkipsDrawing = !draws;
        for (int i = 0; i < frames; i++)
        {
            World.Current.RunFrame(seconds);
            if (!draws)
                continue;
            window.Device.Present();
            // Nothing else holds it up, and frames that wait to be drawn would pile up in memory.
            window.Device.Wait();
        }
    }

    public void Dispose() => window.Dispose();
}
