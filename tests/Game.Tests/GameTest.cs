namespace Zuvivi.Tests;

/// <summary>Base of the game's tests: a session of its own, and every reported error fails the test.</summary>
public abstract class GameTest
{
    private Session.Scope scope;

    protected Session OwnSession { get; private set; } = null!;

    protected ManualClock Clock { get; } = new();

    [SetUp]
    public void OpenSession()
    {
        OwnSession = new Session(1, Clock);
        scope = OwnSession.Enter();
        DataFolder.UseTemporary();
        FeatureSteps.HandOver();
    }

    [TearDown]
    public void NothingWasReported()
    {
        var errors = Session.Log.UnexpectedErrors.ToArray();
        var missing = Session.Log.StillExpected.ToArray();
        scope.Dispose();
        OwnSession.Dispose();
        Assert.That(errors, Is.Empty, "errors were reported");
        Assert.That(missing, Is.Empty, "announced errors never came");
    }
}
