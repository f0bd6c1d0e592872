namespace Zuvivi.Tests;

/// <summary>Base of the engine's tests: a session with a clock that stands until a frame moves it.</summary>
public abstract class EngineTest
{
    private Session session = null!;
    private Session.Scope scope;

    protected ManualClock Clock { get; } = new();

    protected static World World => World.Current;

    protected static void Frames(int count, float seconds = 1 / 60f)
    {
        for (int i = 0; i < count; i++)
            World.RunFrame(seconds);
    }

    [SetUp]
    public void Enter()
    {
        session = new Session(1, Clock);
        scope = session.Enter();
        DataFolder.UseTemporary();
    }

    [TearDown]
    public void NothingWasReported()
    {
        var errors = Session.Log.UnexpectedErrors.ToArray();
        var missing = Session.Log.StillExpected.ToArray();
        scope.Dispose();
        session.Dispose();
        Assert.That(errors, Is.Empty);
        Assert.That(missing, Is.Empty, "announced errors never came");
    }
}
