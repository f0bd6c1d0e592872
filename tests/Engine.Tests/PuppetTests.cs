namespace Zuvivi.Tests;

public sealed class PuppetTests : EngineTest
{
    [SetUp]
    public void Content()
    {
        Resources.Put(
            "figures",
            new TextFile(
                "figures",
                """
                figure imp imps
                part hand 50 -100 body
                part body 0 -50 -
                part eyes 0 -60 body
                part eyes_shut 0 -60 body hidden
                """
            )
        );
        Resources.Put(
            "imps.move",
            new TextFile(
                "imps.move",
                """
                clip wave 1
                  body rot 0 90 0
                  hand y 0 -20 0
                clip nod .5
                  body y 0 10 0
                """
            )
        );
        var sprite = Sprite.Whole(Texture.FromPixels("part", 4, 4, new byte[64]));
        foreach (var part in (string[])["imp/hand", "imp/body", "imp/eyes", "imp/eyes_shut"])
            Resources.Put(part, sprite);
    }

    [Test]
    public void PartsFollowTheirJointsAndTheirParents()
    {
        var imp = Make();
        Assert.That(imp.PlaceOf("hand"), Is.EqualTo(new Vector3(0.5f, 1, 0)));
        imp.Play("wave");
        imp.Seek(0.5f);
        // A quarter turn clockwise about the body's joint at half a unit, with the hand raised first.
        AssertNear(imp.PlaceOf("hand"), new Vector3(0.7f, 0, 0));
        imp.Facing = -1;
        AssertNear(imp.PlaceOf("hand"), new Vector3(-0.7f, 0, 0));
        imp.Object.LocalAngles = new Vector3(0, 180, 0);
        AssertNear(imp.PlaceOf("hand"), new Vector3(0.7f, 0, 0));
    }

    [Test]
    public void AClipThatDoesNotLoopEnds()
    {
        var imp = Make();
        imp.Play("nod", loop: false);
        Assert.That((imp.ClipLength("nod"), imp.ClipLength("dance")), Is.EqualTo((0.5f, 0)));
        Frames(20);
        Assert.That(imp.IsPlaying, Is.True);
        Frames(20);
        Assert.That(imp.IsPlaying, Is.False);
    }

    [Test]
    public void ItBlinksEveryFewSeconds()
    {
        var imp = Make();
        var blinks = new List<int>();
        bool before = false;
        for (int frame = 0; frame < 60 * 20; frame++)
        {
            Frames(1);
            if (imp.IsBlinking && !before)
                blinks.Add(frame);
            before = imp.IsBlinking;
        }
        Assert.That(blinks, Has.Count.InRange(3, 6));
        Assert.That(blinks.Zip(blinks.Skip(1), (a, b) => b - a), Is.All.InRange(180, 312));
    }

    private static Puppet Make() => new SceneObject("imp").Add(new Puppet { FigureName = "imp" });

    private static void AssertNear(Vector3 found, Vector3 expected) =>
        Assert.That((found - expected).Length(), Is.LessThan(0.001f), $"{found} instead of {expected}");
}
