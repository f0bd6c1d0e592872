using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;
using System.Threading;

namespace Zuvivi.Tests;

/// <summary>
/// The one thread that draws: OpenGL belongs to who made its context, and the test runner changes threads.
/// </summary>
[SetUpFixture]
public sealed class DrawingThread
{
    private static readonly BlockingCollection<Action> work = [];
    private static string? reasonToSkip;

    [OneTimeSetUp]
    public void Start()
    {
        new Thread(static () =>
        {
            foreach (var next in work.GetConsumingEnumerable())
                next();
        })
        {
            IsBackground = true,
            Name = "drawing",
        }.Start();
        try
        {
            Draw(64, 64, static () => { });
        }
        catch (HostFailure failure)
        {
            reasonToSkip = $"{failure.Message} {failure.Details}";
        }
    }

    [OneTimeTearDown]
    public void Stop() => work.CompleteAdding();

    /// <summary>Sets a game up, runs some frames and gives its picture. Skips the test where nothing can be drawn.</summary>
    public static Picture Draw(int width, int height, Action setUp, int frames = 1)
    {
        if (reasonToSkip is not null)
            Assert.Ignore(reasonToSkip);
        Picture? picture = null;
        Run(() =>
        {
            using var session = new Session(1, new ManualClock());
            using var scope = session.Enter();
            DataFolder.UseTemporary();
            using var host = new OffscreenHost(new HostOptions { Width = width, Height = height });
            setUp();
            host.Run(frames);
            picture = new Picture(width, height, Stage.Picture());
            Assert.That(Session.Log.UnexpectedErrors, Is.Empty);
        });
        return picture!;
    }

    private static void Run(Action drawing)
    {
        using var done = new ManualResetEventSlim();
        ExceptionDispatchInfo? error = null;
        work.Add(() =>
        {
            try
            {
                drawing();
            }
            catch (Exception e)
            {
                error = ExceptionDispatchInfo.Capture(e);
            }
            done.Set();
        });
        done.Wait();
        error?.Throw();
    }
}
