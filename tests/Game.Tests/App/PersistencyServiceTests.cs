namespace Zuvivi.Tests;

public class PersistencyServiceTests : GameTest
{
    [Test]
    public void EachValueTypeHasItsOwnTableAndIsReadWithoutAFlush()
    {
        var store = Open();
        store.SetInt("int", 5);
        store.SetLong("long", 1L << 40);
        store.SetFloat("float", 0.1f);
        store.SetBool("bool", true);
        store.SetString("odd||key%7C", "x#T#System.Int32#T#y");
        store.SetInt("changed", 1);
        store.SetString("changed", "text");
        store.SetInt("gone", 1);
        store.Remove("gone");
        Assert.That((store.GetString("int", "default"), store.HasKey("int"), store.GetInt("changed")), Is.EqualTo(("default", true, 1)));

        store = Open();
        Assert.Multiple(() =>
        {
            Assert.That(store.GetInt("int"), Is.EqualTo(5));
            Assert.That(store.GetLong("long"), Is.EqualTo(1L << 40));
            Assert.That(store.GetString("long", "default"), Is.EqualTo("default"));
            Assert.That(store.GetFloat("float"), Is.EqualTo(0.1f));
            Assert.That(store.GetBool("bool"), Is.True);
            Assert.That(store.GetString("odd||key%7C"), Is.EqualTo("x#T#System.Int32#T#y"));
            Assert.That(store.GetString("changed"), Is.EqualTo("text"));
            Assert.That(store.GetKeys(), Is.EquivalentTo(new[] { "int", "long", "float", "bool", "odd||key%7C", "changed" }));
        });
        store.DeleteAll();
        Assert.That(Open().GetKeys(), Is.Empty);
    }

    private static PersistencyService Open()
    {
        var store = new PersistencyService([new DevicePrefsAdapter()]);
        store.Awake();
        return store;
    }
}
