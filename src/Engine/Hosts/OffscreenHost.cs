namespace Zuvivi.Engine;

/// <summary>Renders this thread's game off screen, frame by frame. It needs OpenGL, and belongs to one thread.</summary>
public sealed class OffscreenHost : IDisposable
{
    private readonly SdlWindow window;

    /// <exception cref="HostFailure">OpenGL isn't available.</exception>
    public OffscreenHost(HostOptions options) => window = new SdlWindow(options, isOffscreen: true);

    /// <summary>Runs a number of frames of the given length.</summary>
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
            // There is no vsync, so queued frames would pile up in memory.
            window.Device.Wait();
        }
    }

    public void Dispose() => window.Dispose();
}
