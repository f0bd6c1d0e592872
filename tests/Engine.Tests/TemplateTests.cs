using System.Runtime.CompilerServices;

namespace Zuvivi.Tests;

public class TemplateTests : EngineTest
{
    /// <summary>What templates can set on a component.</summary>
    private sealed class Gate : Component
    {
        [Authored]
        public string? Sign { get; set; }

        [Authored]
        public int Width { get; set; }

        [Authored]
        public float? Height { get; set; }

        [Authored]
        public bool IsOpen { get; set; }

        [Authored]
        public TweenLoop Swing { get; set; }

        [Authored]
        public Vector2 Latch { get; set; }

        [Authored]
        public Color Paint { get; set; }

        [Authored]
        public float[] Bars = [];

        [Authored]
        public List<Vector3> Nails = [];

        [Authored]
        public SceneObject? Path { get; set; }

        [Authored]
        public Gate? Twin { get; set; }

        [Authored]
        public SceneObject[] Posts = [];

        [Authored]
        public Sprite? Look { get; set; }

        [Authored(Names = typeof(Sprite))]
        public string LookName { get; set; } = "";

        [Authored]
        public BoundCall? Bell { get; set; }
        public int Secret;
        public int Rings;

        [Authored]
        public void Ring() => Rings++;

        public void Burn() => Secret++;
    }

    private readonly MemorySource texts = new();

    private void Write(string name, string text) => texts.Write(name + ".template", text);

    private SceneObject Load(string name)
    {
        Resources.Add(new ContentLibrary(texts));
        return Resources.Load<SceneObject>(name)!;
    }

    [SetUp]
    public void BringPictures()
    {
        foreach (var name in new[] { "oak", "pine" })
            Resources.Put(name, Sprite.Whole(Texture.Empty(name, 4, 4)));
    }

    [Test]
    public void ATemplateThatNobodyHoldsIsFreedAndBuiltAnew()
    {
        Write("Shed", """<Template name="Shed"><Gate sign="Tools"/></Template>""");
        var (first, copy) = LoadAndCopy();
        GC.Collect();
        Assert.That(first.IsAlive, Is.False);
        Assert.That((copy.Get<Gate>()!.Sign, Load("Shed").Get<Gate>()!.Sign), Is.EqualTo(("Tools", "Tools")));

        [MethodImpl(MethodImplOptions.NoInlining)]
        (WeakReference Template, SceneObject Copy) LoadAndCopy()
        {
            var template = Load("Shed");
            Assert.That(Load("Shed"), Is.SameAs(template));
            return (new WeakReference(template), template.Copy());
        }
    }

    [TestCase(1, false)]
    [TestCase(2, true)]
    public void APatternThatSeveralTemplatesBuildOnIsKept(int users, bool isKept)
    {
        Write("Fence", """<Template name="Fence"><Gate/></Template>""");
        for (int i = 0; i < users; i++)
            Write($"Yard{i}", $"""<Template name="Yard{i}" from="Fence"/>""");
        var pattern = LoadAll();
        GC.Collect();
        Assert.That(pattern.IsAlive, Is.EqualTo(isKept));

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference LoadAll()
        {
            for (int i = 0; i < users; i++)
                Load($"Yard{i}");
            return new WeakReference(Load("Fence"));
        }
    }

    [Test]
    public void AttributesSetAuthoredMembers()
    {
        Write(
            "Garden",
            """
            <Template name="Garden" layer="CommonUI">
              <Gate sign="Come in" width="3" height="1.5" isOpen="true" swing="PingPong" latch="1,2" paint="ff8000"
                    bars="1, 2.5, 3" nails="1,2,3; 4,5" path="#Beds/Rose" twin="#Back" posts="#Beds; #Back" look="oak" bell="#Back.Gate.Ring"/>
              <Object name="Beds" at="1,2,3" turn="90" scale="2" active="false">
                <Object name="Rose" scale="2,3" layer="UI"/>
              </Object>
              <Gate name="Back" width="7" at="0,-1"/>
            </Template>
            """
        );
        var copy = Load("Garden").Copy();
        var gate = copy.Get<Gate>()!;
        var (beds, rose, back) = (copy.Children[0], copy.Children[0].Children[0], copy.Children[1]);
        Assert.Multiple(() =>
        {
            Assert.That(
                (gate.Sign, gate.Width, gate.Height, gate.IsOpen, gate.Swing),
                Is.EqualTo(("Come in", 3, 1.5f, true, TweenLoop.PingPong))
            );
            Assert.That((gate.Latch, gate.Paint), Is.EqualTo((new Vector2(1, 2), Color.FromBytes(255, 128, 0))));
            Assert.That(gate.Bars, Is.EqualTo(new[] { 1, 2.5f, 3 }));
            Assert.That(gate.Nails, Is.EqualTo(new[] { new Vector3(1, 2, 3), new Vector3(4, 5, 0) }));
            Assert.That(gate.Path, Is.SameAs(rose));
            Assert.That(gate.Twin, Is.SameAs(back.Get<Gate>()));
            Assert.That(gate.Posts, Is.EqualTo(new[] { beds, back }));
            Assert.That(gate.Look, Is.SameAs(Resources.Load<Sprite>("oak")));
            Assert.That((beds.LocalPosition, beds.LocalScale, beds.Active), Is.EqualTo((new Vector3(1, 2, 3), new Vector3(2), false)));
            Assert.That(beds.LocalAngles.Z, Is.EqualTo(90).Within(0.01));
            Assert.That(
                (rose.LocalScale, Layers.Name(rose.Layer), Layers.Name(back.Layer)),
                Is.EqualTo((new Vector3(2, 3, 1), "UI", "CommonUI"))
            );
        });
        gate.Bell!.Invoke();
        Assert.That(
            (back.Get<Gate>()!.Rings, Load("Garden").Children[1].Get<Gate>()!.Rings),
            Is.EqualTo((1, 0)),
            "the copy's bell rings in the copy"
        );
    }

    [Test]
    public void ATemplateChangesWhatItBuildsOn()
    {
        Write(
            "Popup",
            """
            <Template name="Popup">
              <Gate width="1" sign="base" twin="#Window"/>
              <Object name="Window"><Gate width="2" sign="window"/><Object name="Title"><Gate width="3"/></Object></Object>
            </Template>
            """
        );
        Write(
            "Mail",
            """
            <Template name="Mail" from="Popup">
              <Gate width="10"/>
              <Object name="Window/Title"><Gate sign="Mail"/><Gate sign="second"/></Object>
              <Object name="Window"><Object name="Letter"/></Object>
              <Object name="Window"/>
            </Template>
            """
        );
        var mail = Load("Mail");
        var window = mail.Children[0];
        Assert.Multiple(() =>
        {
            Assert.That((mail.Name, mail.Get<Gate>()!.Width, mail.Get<Gate>()!.Sign), Is.EqualTo(("Mail", 10, "base")));
            Assert.That(mail.Get<Gate>()!.Twin, Is.SameAs(window.Get<Gate>()));
            Assert.That(window.Children.Select(child => child.Name), Is.EqualTo(new[] { "Title", "Letter" }));
            Assert.That(
                window.Children[0].GetAll<Gate>().Select(gate => (gate.Width, gate.Sign)),
                Is.EqualTo(new[] { (3, "Mail"), (0, "second") })
            );
            Assert.That(
                mail.Children.Select(child => child.Name),
                Is.EqualTo(new[] { "Window", "Window" }),
                "a second one of that name is new"
            );
            Assert.That(Load("Popup").Get<Gate>()!.Width, Is.EqualTo(1));
        });
    }

    [TestCase("""<Gate widht="3"/>""", 2, 9, "Gate has no field \"widht\"; is it Width?")]
    [TestCase("""<Gate secret="3"/>""", 2, 9, "Gate has no field \"secret\"")]
    [TestCase("""<Gaet/>""", 2, 4, "there is no component Gaet; is it Gate?")]
    [TestCase("""<Object at="1,1"/>""", 2, 4, "an object needs a name")]
    [TestCase("""<Object name="a" aat="1,1"/>""", 2, 20, "Object has no field \"aat\"; is it at?")]
    [TestCase("""<Gate path="#Shed"/>""", 2, 9, "path: there is no object \"Shed\" in this template")]
    [TestCase("""<Gate path="Shed"/>""", 2, 9, "path: there is no template \"Shed\" (a link inside begins with #)")]
    [TestCase("""<Gate twin="#Bench"/><Object name="Bench"/>""", 2, 9, "twin: Bench has no Gate")]
    [TestCase("""<Gate look="birch"/>""", 2, 9, "look: there is no picture \"birch\"")]
    [TestCase("""<Gate lookName="birch"/>""", 2, 9, "lookName: there is no Sprite \"birch\"")]
    [TestCase("""<Gate bell="#Gate.Burn"/>""", 2, 9, "bell: Gate has no operation \"Burn\" that templates may call")]
    [TestCase("""<Gate width="wide"/>""", 2, 9, "width: \"wide\" is no Int32")]
    [TestCase("""<Gate latch="1"/>""", 2, 9, "latch: \"1\" should hold 2 numbers")]
    [TestCase("""<Gate swing="Round"/>""", 2, 9, "swing: \"Round\" is none of None, Loop, PingPong")]
    [TestCase("""<Gate><Gate/></Gate>""", 2, 4, "only what has a name can hold other things")]
    [TestCase("""<Gate""", 3, 1, null)]
    public void AMistakeIsNamedWithItsPlace(string element, int line, int column, string? text)
    {
        Write("Bad", $"<Template name=\"Bad\">\n  {element}\n</Template>");
        Resources.Add(new ContentLibrary(texts));
        var fault = Templates.CheckAll().Single(fault => fault.File == "templates/Bad.xml");
        Assert.That((fault.Line, fault.Column), Is.EqualTo((line, column)));
        if (text is not null)
            Assert.That(fault.Text, Is.EqualTo(text));
    }

    [Test]
    public void TheCheckListsAllMistakesAndTheGameGoesOnWithTheRest()
    {
        Write("A", """<Template name="A" from="B"><Gate width="2" look="elm"/></Template>""");
        Write("B", """<Template name="C" from="A"/>""");
        Session.Log.Expect("templates/B.xml(1,11): error CONTENT: the template is called \"C\", but its file \"B\"");
        Session.Log.Expect("templates/B.xml(1,20): error CONTENT: \"A\" builds on this template itself");
        Session.Log.Expect("templates/A.xml(1,45): error CONTENT: look: there is no picture \"elm\"");
        Assert.That(Load("A").Get<Gate>()!.Width, Is.EqualTo(2));
        Assert.That(Session.Log.StillExpected, Is.Empty);
    }

    [Test]
    public void AnItemWithoutAFileComesFromThePatternOfItsKind()
    {
        Write(
            "Pattern_Item",
            """
            <Template name="Pattern_Item">
              <Object name="Position"><Object name="*"><SpriteRenderer/><SpriteRenderer sprite="pine"/></Object></Object>
            </Template>
            """
        );
        Write("Oak_9_Root", """<Template name="Oak_9_Root"/>""");
        Load("Pattern_Item");
        var oak = Templates.FromPattern("Pattern_Item", "Oak_1_Root", "oak")!;
        var inner = oak.Find("Oak_1")!;
        Assert.That(oak.Name, Is.EqualTo("Oak_1_Root"));
        Assert.That(inner.GetAll<SpriteRenderer>().Select(renderer => renderer.Sprite!.Name), Is.EqualTo(new[] { "oak", "pine" }));
        Assert.That(Resources.Load<SceneObject>("Oak_1_Root"), Is.SameAs(oak));
        Assert.That(Templates.FromPattern("Pattern_Item", "Oak_9_Root")!.Children, Is.Empty, "a file of its own goes first");
        Assert.That(Templates.FromPattern("Pattern_Cloud", "Oak_2_Root"), Is.Null);
    }

    [Test]
    public void AScenesObjectsComeToItsRoot()
    {
        Write("Meadow", """<Template name="Meadow"><Gate name="In" twin="#Out"/><Gate name="Out" twin="#In"/></Template>""");
        Load("Meadow");
        World.LoadScene("Meadow");
        Frames(1);
        var gates = World.Roots.Select(root => root.Get<Gate>()!).ToArray();
        Assert.That(gates.Select(gate => gate.Name), Is.EqualTo(new[] { "In", "Out" }));
        Assert.That((gates[0].Twin, gates[1].Twin), Is.EqualTo((gates[1], gates[0])));
    }

    [Test]
    public void AnObjectThatIsKeptDoesNotKeepItsSceneThatWasLeft()
    {
        Write("Meadow", """<Template name="Meadow"/>""");
        Load("Meadow");
        var (field, stone) = Make();
        World.LoadScene("Meadow");
        Frames(1);
        GC.Collect();
        Assert.That((stone.IsDestroyed, field.IsAlive), Is.EqualTo((true, false)));

        [MethodImpl(MethodImplOptions.NoInlining)]
        static (WeakReference Field, SceneObject Stone) Make()
        {
            var field = new SceneObject("Field");
            return (new WeakReference(field), new SceneObject("Stone", field));
        }
    }
}
