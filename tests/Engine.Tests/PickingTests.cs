namespace Zuvivi.Tests;

public sealed class PickingTests : EngineTest
{
    [TestCase(0, 0, "near,far")]
    [TestCase(0.9f, 0, "far")]
    [TestCase(2.2f, 0, "turned", Description = "A corner of the turned box")]
    [TestCase(2.2f, 0.35f, "")]
    [TestCase(-3.6f, 0.6f, "round")]
    [TestCase(-3.3f, 0.9f, "", Description = "Inside the circle's box")]
    public void FindsWhatLiesUnderAPoint(float x, float y, string expected)
    {
        Make("far", new Vector3(0, 0, 5), 1).Size = new Vector2(2, 1);
        Make("near", new Vector3(0, 0, 1), 1).Size = new Vector2(1, 1);
        Make("turned", new Vector3(3, 0, 0), 1).Object.LocalAngles = new Vector3(0, 0, 45);
        World.Current.Find("turned")!.Get<Collider>()!.Size = new Vector2(1.2f, 1.2f);
        Make("round", new Vector3(-4, 0, 0), 2).Radius = 0.5f;
        Make("gone", Vector3.Zero, 1).Enabled = false;

        var found = new List<Collider>();
        Picking.AllAt(new Vector2(x, y), found);
        Assert.That(string.Join(',', found.Select(collider => collider.Object.Name)), Is.EqualTo(expected));
        Assert.That(Picking.At(new Vector2(x, y)), Is.SameAs(found.FirstOrDefault()));
    }

    private static Collider Make(string name, Vector3 at, float scale) =>
        new SceneObject(name) { Position = at, LocalScale = new Vector3(scale, scale, 1) }.Add<Collider>();
}
