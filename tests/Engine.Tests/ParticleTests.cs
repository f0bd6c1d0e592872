namespace Zuvivi.Tests;

public sealed class ParticleTests : EngineTest
{
    private const string Burst = """
        // three at once, then ten a second for a second
        emitter dot
          burst 3
          rate 10
          life .5
          speed 1
          away 0
        """;

    [SetUp]
    public void Content()
    {
        Resources.Put("dot", Sprite.Whole(Texture.FromPixels("dot", 4, 4, new byte[64])));
        Resources.Put("Burst.fx", new TextFile("Burst.fx", Burst));
        Resources.Put("Loop.fx", new TextFile("Loop.fx", "emitter dot\nrate 100\nlife .2\nloop"));
    }

    [Test]
    public void AnEffectLivesUntilItsLastParticle()
    {
        var system = new SceneObject("burst").Add(new ParticleSystem { EffectName = "Burst" });
        Frames(1);
        Assert.That((system.IsPlaying, system.Count), Is.EqualTo((true, 3)));
        Frames(62);
        Assert.That((system.IsPlaying, system.IsAlive), Is.EqualTo((false, true)));
        Frames(32);
        Assert.That((system.IsAlive, system.Count), Is.EqualTo((false, 0)));
    }

    [Test]
    public void StoppedParticlesLiveOnAndTimeCanStandStill()
    {
        var system = new SceneObject("loop").Add(new ParticleSystem { EffectName = "Loop", RateFactor = 2 });
        Frames(30);
        int count = system.Count;
        Assert.That(count, Is.InRange(36, 42));
        system.Stop();
        Session.Clock.TimeScale = 0;
        Frames(30);
        Assert.That(system.Count, Is.EqualTo(count));
        Session.Clock.TimeScale = 1;
        Frames(15);
        Assert.That(system.IsAlive, Is.False);
    }

    [TestCase("burst 3", "Bad.fx(1): an emitter comes first")]
    [TestCase("emitter dot\nlife long", "Bad.fx(2): \"long\" is no number")]
    [TestCase("emitter dot\n\nsparkle 3", "Bad.fx(3): an emitter has no \"sparkle\"")]
    [TestCase("emitter dot\nfrom star 1", "Bad.fx(2): there is no shape \"star\"")]
    public void FaultsNameTheirLine(string text, string message) =>
        Assert.That(() => ParticleEffect.Read(text, "Bad.fx"), Throws.TypeOf<FormatException>().With.Message.EqualTo(message));
}
