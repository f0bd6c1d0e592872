using Zuvivi.Tests.Playing;

namespace Zuvivi.Tests.Events;

public sealed class EventPlayTests() : EventTypeTest("Hens", "2027-01-19 10:00:00Z")
{
    [Test]
    public void TheFirstMinutesOpenAreasAndReachAStepWithoutGems()
    {
        Enter();
        var result = new SensiblePlayer().PlayEvent(150);
        Assert.That(result.Reached.Keys, Is.SupersetOf(new[] { "area Key_A1", "area A", "goal A1", "step 1" }));
    }
}
