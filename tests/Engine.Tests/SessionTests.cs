namespace Zuvivi.Tests;

public class SessionTests
{
    private sealed class Counter
    {
        public int Value;
    }

    [Test]
    public void TwoGamesNeverMeet()
    {
        using var one = new Session();
        using var two = new Session();
        using (one.Enter())
        {
            Session.Of<Counter>().Value = 5;
            using (two.Enter())
                Assert.That(Session.Of<Counter>().Value, Is.Zero);
            Assert.That(Session.Of<Counter>().Value, Is.EqualTo(5));
        }
        Assert.That(Session.IsOpen, Is.False);
    }
}
