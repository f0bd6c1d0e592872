using System.Collections;

namespace Zuvivi.Tests;

public class ObjectTests : EngineTest
{
    private sealed class Diary
    {
        public List<string> Lines { get; } = [];
    }

    private static List<string> Lines => Session.Of<Diary>().Lines;

    private class Teller : Component
    {
        [Authored]
        public SceneObject? Link;

        [Authored]
        public Teller?[] Others = [];

        protected override void OnCreated() => Lines.Add($"{Name} created");

        protected override void OnEnabled() => Lines.Add($"{Name} enabled");

        protected override void OnStarted() => Lines.Add($"{Name} started");

        protected override void OnFrame() => Lines.Add($"{Name} frame");

        protected override void OnLateFrame() => Lines.Add($"{Name} late");

        protected override void OnDisabled() => Lines.Add($"{Name} disabled");

        protected override void OnDestroyed() => Lines.Add($"{Name} destroyed");
    }

    private static string Told()
    {
        var text = string.Join(", ", Lines);
        Lines.Clear();
        return text;
    }

    private static SceneObject Family()
    {
        var parent = SceneObject.NewTemplate("a");
        var child = SceneObject.NewTemplate("b", parent);
        var first = parent.Add(new Teller { Link = child });
        child.Add(new Teller { Link = parent, Others = [first, null] });
        return parent;
    }

    [Test]
    public void CallbacksRunInOrder()
    {
        var copy = Family().Copy();
        Assert.That(Told(), Is.EqualTo("a created, b created, a enabled, b enabled"));
        Frames(1);
        Assert.That(Told(), Is.EqualTo("a started, b started, a frame, b frame, a late, b late"));
        copy.Destroy();
        Assert.That(copy.Exists(), "until the end of the frame it is there");
        Frames(1);
        Assert.That(Told(), Is.EqualTo("a frame, b frame, a late, b late, a disabled, b disabled, b destroyed, a destroyed"));
        Assert.That(copy.Exists(), Is.False);
    }

    [Test]
    public void LinksOfACopyPointIntoTheCopy()
    {
        var template = Family();
        var copy = template.Copy();
        var (outer, inner) = (copy.Get<Teller>()!, copy.Children[0].Get<Teller>()!);
        Assert.Multiple(() =>
        {
            Assert.That(outer.Link, Is.SameAs(inner.Object));
            Assert.That(inner.Link, Is.SameAs(copy));
            Assert.That(inner.Others, Is.EqualTo(new[] { outer, null }));
            Assert.That(template.Get<Teller>()!.Link, Is.SameAs(template.Children[0]));
            Assert.That(copy.Name, Is.EqualTo("a"));
        });
    }

    [Test]
    public void AnInactiveObjectWaitsForItsFirstCall()
    {
        var template = Family();
        template.Children[0].Active = false;
        var copy = template.Copy();
        Frames(1);
        Told();
        copy.Children[0].SetActive(true);
        Assert.That(Told(), Is.EqualTo("b created, b enabled"));
        copy.SetActive(false);
        Frames(1);
        Assert.That(Told(), Is.EqualTo("a disabled, b disabled"), "what never started never gets a frame");
    }

    [Test]
    public void ADisabledComponentGetsNoCallbacksButItsRoutineRuns()
    {
        var teller = new SceneObject("x").Add<Teller>();
        int steps = 0;
        teller.StartRoutine(Count());
        Assert.That(steps, Is.EqualTo(1), "the first step runs inside the call");
        teller.Enabled = false;
        Told();
        Frames(2);
        Assert.That((steps, Told()), Is.EqualTo((3, "")));
        teller.SetActive(false);
        Frames(2);
        Assert.That(steps, Is.EqualTo(3), "with its object it ends");

        IEnumerator Count()
        {
            while (true)
            {
                steps++;
                yield return null;
            }
        }
    }

    [Test]
    public void RoutinesWaitInGameTime()
    {
        var teller = new SceneObject("x").Add<Teller>();
        var said = "";
        var routine = teller.StartRoutine(Outer());
        Clock.TimeScale = 0;
        Frames(100, 0.1f);
        Assert.That(said, Is.EqualTo("a"));
        Clock.TimeScale = 1;
        Frames(9, 0.1f);
        Assert.That(said, Is.EqualTo("a"));
        Frames(3, 0.1f);
        Assert.That((said, routine.IsDone), Is.EqualTo(("abc", true)));

        IEnumerator Outer()
        {
            said += "a";
            yield return Wait.Seconds(1);
            yield return Inner();
            said += "c";
        }

        IEnumerator Inner()
        {
            said += "b";
            yield return Wait.EndOfFrame;
        }
    }

    [Test]
    public void AnExceptionEndsTheRoutineAndReachesItsWaiter()
    {
        Session.Log.Expect("spilled");
        var teller = new SceneObject("x").Add<Teller>();
        bool wentOn = false;
        var broken = teller.StartRoutine(Broken());
        var waiting = teller.StartRoutine(Waiting());
        Frames(3);
        Assert.That((broken.Error?.Message, waiting.Error?.Message, wentOn), Is.EqualTo(("spilled", "spilled", false)));

        static IEnumerator Broken()
        {
            yield return null;
            throw new InvalidOperationException("spilled");
        }

        IEnumerator Waiting()
        {
            yield return broken;
            wentOn = true;
        }
    }

    [Test]
    public void ReparentingKeepsTheWorldOrLocalPosition()
    {
        var parent = new SceneObject("p")
        {
            LocalPosition = new(10, 0, 0),
            LocalScale = new(2, 2, 2),
            LocalAngles = new(0, 0, 90),
        };
        var child = new SceneObject("c") { LocalPosition = new(1, 2, 3) };
        child.SetParent(parent);
        Assert.That(Vector3.Distance(child.Position, new(1, 2, 3)), Is.LessThan(1e-5));
        Assert.That(child.WorldScale, Is.EqualTo(Vector3.One));
        child.SetParent(null);
        child.LocalPosition = new(1, 0, 0);
        child.SetParent(parent, keepWorldPlace: false);
        Assert.That(Vector3.Distance(child.Position, new(10, 2, 0)), Is.LessThan(1e-5));
        Assert.That(parent.LocalAngles.Z, Is.EqualTo(90).Within(0.001));
    }

    [Test]
    public void LoadingASceneKeepsOnlyPersistentObjects()
    {
        new SceneObject("kept") { StaysOnSceneChange = true }.Add<Teller>();
        new SceneObject("gone").Add<Teller>();
        string? loaded = null;
        World.SceneLoaded += name => loaded = name;
        Session.Log.Expect("no scene \"Meadow\"");
        var load = World.LoadSceneAsync("Meadow", mayEnter: false);
        Frames(3);
        Assert.That((load.IsDone, World.Roots.Count), Is.EqualTo((false, 2)));
        load.MayEnter = true;
        Frames(1);
        Assert.That((loaded, World.Roots.Single().Name), Is.EqualTo(("Meadow", "kept")));
    }
}
