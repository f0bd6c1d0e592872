namespace Zuvivi.Tests;

public sealed class DrawOrderTests : EngineTest
{
    private readonly List<string> drawn = [];

    [Test]
    public void LayersComeBeforeOrdersQueuesAndDepth()
    {
        Make("near", z: 1);
        Make("far", z: 2);
        Make("behind the camera", z: -3);
        Make("late queue", z: 5, queue: 3010);
        Make("higher order", z: 9, order: 1);
        Make("lower order", z: -9, order: -1);
        Make("upper layer", z: 99, layer: "Items", order: -5);
        Make("lowest layer", layer: "Background", order: 500);
        Assert.That(
            Order(),
            Is.EqualTo(
                new[] { "lowest layer", "lower order", "far", "near", "behind the camera", "late queue", "higher order", "upper layer" }
            )
        );
    }

    [Test]
    public void TheDrawOrderIsStable()
    {
        var things = Enumerable.Range(0, 200).Select(i => Make($"{i}")).ToList();
        Assert.That(Order(), Is.EqualTo(things.Select(thing => thing.Name)));
        var mover = things[0];
        things.RemoveAt(0);
        foreach (float z in (float[])[5, -5])
        {
            mover.LocalPosition = new Vector3(0, 0, z);
            Assert.That(Order().Where(name => name != mover.Name), Is.EqualTo(things.Select(thing => thing.Name)));
        }
        things[50].DestroyNow();
        things.RemoveAt(50);
        Assert.That(Order().SkipLast(1), Is.EqualTo(things.Select(thing => thing.Name)));
    }

    [Test]
    public void ASortGroupIsDrawnAsOneEntry()
    {
        var group = new SceneObject("group") { LocalPosition = new Vector3(0, 0, 3) };
        Make("between", z: 2);
        Make("hat", z: -2, parent: group);
        Make("body", z: 8, parent: group);
        Assert.That(Order(), Is.EqualTo(new[] { "body", "between", "hat" }));
        var sorts = group.Add<SortGroup>();
        Assert.That(Order(), Is.EqualTo(new[] { "body", "hat", "between" }));
        sorts.OrderInLayer = 1;
        Assert.That(Order(), Is.EqualTo(new[] { "between", "body", "hat" }));
        group.FindChild("hat")!.SetParent(null);
        Assert.That(Order(), Is.EqualTo(new[] { "between", "hat", "body" }));
    }

    [Test]
    public void OnlyWhatChangedWritesItsQuads()
    {
        var parent = new SceneObject("parent");
        Make("child", parent: parent);
        Make("other");
        Order();
        Stage.Collect();
        Assert.That(drawn, Is.Empty);
        parent.LocalPosition = Vector3.UnitX;
        Stage.Collect();
        Assert.That(drawn, Is.EqualTo(new[] { "child" }));
        parent.LocalPosition = Vector3.UnitY;
        Stage.Collect();
        Assert.That(drawn, Is.EqualTo(new[] { "child", "child" }));
    }

    private string[] Order()
    {
        Stage.Collect();
        drawn.Clear();
        var names = new List<string>();
        foreach (var thing in Stage.InOrder)
            names.Add(((Component)thing).Name);
        return [.. names];
    }

    private SceneObject Make(
        string name,
        float z = 0,
        int order = 0,
        int? queue = null,
        string layer = "Default",
        SceneObject? parent = null
    )
    {
        var made = new SceneObject(name, parent) { LocalPosition = new Vector3(0, 0, z) };
        made.Add(
            new Witness
            {
                Drawn = drawn,
                OrderInLayer = order,
                Queue = queue,
                SortingLayer = layer,
            }
        );
        return made;
    }

    private sealed class Witness : Renderer
    {
        public List<string> Drawn { get; init; } = [];

        public override Bounds Bounds => default;

        public override void Draw(DrawList list) => Drawn.Add(Name);
    }
}
