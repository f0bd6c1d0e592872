namespace Zuvivi.Tests.Foundation;

public sealed class ContainerTests : GameTest
{
    private sealed class Manager : SingletonClass<Manager>
    {
        public static bool Fails;

        public Manager()
        {
            if (Fails)
                throw new InvalidOperationException("not yet");
        }
    }

    private sealed class Placed : Singleton<Placed>;

    private sealed class Made : Vosk.Singleton<Made>;

    [Test]
    public void TwoGamesHaveManagersOfTheirOwn()
    {
        var here = Manager.Instance;
        using var other = new Session();
        using (other.Enter())
            Assert.That(Manager.Instance, Is.Not.SameAs(here));
        Assert.That(Manager.Instance, Is.SameAs(here));
    }

    [Test, NonParallelizable]
    public void AManagerThatCannotBeMadeIsTriedAgain()
    {
        Manager.Fails = true;
        Assert.That(() => Manager.Instance, Throws.InvalidOperationException);
        Manager.Fails = false;
        Assert.That(Manager.Instance, Is.Not.Null);
    }

    [Test]
    public void ASceneSingletonIsFoundAndForgottenWithItsObject()
    {
        Assert.That(Placed.Exists, Is.False);
        var first = new SceneObject("first").Add<Placed>();
        Assert.That(Placed.Instance, Is.SameAs(first));
        first.Object.DestroyNow();
        Assert.That(Placed.Instance, Is.Null);
        var second = new SceneObject("second").Add<Placed>();
        Assert.That(Placed.Instance, Is.SameAs(second));
    }

    [Test]
    public void ALazySingletonIsNotRecreatedAfterItsDestruction()
    {
        var made = Made.GetInstance();
        Assert.That(made!.Object.Name, Does.StartWith("(singleton) "));
        Assert.That(Made.GetInstance(), Is.SameAs(made));
        made.Object.DestroyNow();
        Assert.That(Made.GetInstance(), Is.Null);
    }

    [Test]
    public void ARepeatedKeyIsReportedAndTakesTheNewValue()
    {
        var dict = new UberDictionary<DayOfWeek, string>("days", "here") { { DayOfWeek.Monday, "old" } };
        Session.Log.Expect("key repeat error!!!!key:Monday");
        dict.Add(DayOfWeek.Monday, "new");
        Assert.That((dict[DayOfWeek.Monday], dict[DayOfWeek.Friday], dict.Count), Is.EqualTo(("new", (string?)null, 1)));
        Assert.That(() => dict.Add(new KeyValuePair<DayOfWeek, string>(DayOfWeek.Monday, "third")), Throws.ArgumentException);
        Assert.That(dict[DayOfWeek.Monday], Is.EqualTo("new"));
    }

    [Test]
    public void AFreedPlaceIsTakenByTheNextKey()
    {
        var dict = new UberDictionary<string, int>
        {
            { "a", 1 },
            { "b", 2 },
            { "c", 3 },
        };
        dict.Remove("b");
        dict["d"] = 4;
        Assert.That(dict.GetKeysAsStrings(), Is.EqualTo(new[] { "a", "d", "c" }));
    }

    [Test]
    public void AContainerReplacesOnlyWhenAsked()
    {
        var container = new KeyValueContainer<string, int>("name");
        container.Put("k", 1, false);
        container.Put("k", 2, false);
        container.Put(null, 5, true);
        Assert.That((container.Get("k"), container.Get(null), container.Get("x"), container.Count()), Is.EqualTo((1, 0, 0, 1)));
        container.Put("k", 2, true);
        Assert.That(container.Get("k"), Is.EqualTo(2));
    }

    [Test]
    public void ListenersAreCalledOnceAndInTheirOrder()
    {
        var broadcaster = new EventBroadcaster<string>();
        var heard = new List<string>();
        void A(string key, object? data) => heard.Add($"A {key} {data}");
        void B(string key, object? data) => heard.Add($"B {key} {data}");
        broadcaster.AddListener("gold", A);
        broadcaster.AddListener("gold", B);
        broadcaster.AddListener("gold", A);
        broadcaster.FireListeners("gold", 3);
        broadcaster.RemoveListener("gold", A);
        broadcaster.FireListeners("gold", 4);
        broadcaster.FireListeners("silver", 5);
        Assert.That(heard, Is.EqualTo(new[] { "A gold 3", "B gold 3", "B gold 4" }));
    }

    [Test]
    public void AGridIgnoresOutOfRangeWrites()
    {
        var cells = new int[2, 3];
        var grid = new QVGrid<int>(cells);
        grid.Init(index => index.x + 10 * index.y);
        grid.Set(new QVIndex(0, 2), 99);
        Assert.That(cells.Cast<int>(), Is.EqualTo(new[] { 0, 1, 2, 10, 11, 12 }));
        Assert.That(
            (grid.dimensions, grid.Get(new QVIndex(2, 1)), grid.Get(new QVIndex(3, 0)), grid.Get(new QVIndex(-1, 0))),
            Is.EqualTo((new QVIndex(3, 2), 12, 0, 0))
        );
        Assert.That(new QVIndex(3, -4).ToString(), Is.EqualTo("(3, -4)"));
    }

    [Test]
    public void OnlyValuesOfTheVeryTypeComeIntoATypedArray()
    {
        Assert.That(new object?[] { 1, null, 2L, "3", 4 }.As<int>(), Is.EqualTo(new[] { 1, 4 }));
        Assert.That(
            () => ObjectArrayExtensions.ConvertTo<int>(null),
            Throws.TypeOf<NullReferenceException>().With.Message.EqualTo("Can't convert!")
        );
    }
}
