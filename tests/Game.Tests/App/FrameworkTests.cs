namespace Zuvivi.Tests;

public class FrameworkTests : GameTest
{
    private readonly List<string> calls = [];

    [Test]
    public void ServicesStartOneAfterTheOtherAndFindOnlyThoseBefore()
    {
        var locator = ServiceLocator.Instance;
        Session.Log.Expect("ServiceType not eixst." + typeof(Fourth).FullName);
        var error = Assert.Throws<QVException>(() =>
            locator.LoadServices(
                new OrderedDictionary<Type, IService>
                {
                    [typeof(First)] = new First(calls),
                    [typeof(Second)] = new Second(calls, typeof(First)),
                    [typeof(Third)] = new Third(calls, typeof(Fourth)),
                    [typeof(Fourth)] = new Fourth(calls),
                }
            )
        )!;
        Assert.That(calls, Is.EqualTo(new[] { "First awakes", "First starts", "Second awakes", "Second starts" }));
        Assert.That(error.ErrorCode, Is.EqualTo(10003));
        Assert.That(
            error.Message,
            Does.StartWith("[10003] ").And.Contain(typeof(Fourth).FullName).And.EndWith($"[source:{typeof(Third).FullName}]")
        );
        Assert.That(
            (locator.IsServiceStarted(typeof(Second)), locator.HasService<Third>(), locator.isBooted),
            Is.EqualTo((true, false, false))
        );

        Assert.That(locator.BootService(typeof(First), new First(calls)), Is.False, "the first one stays");
        Session.Log.Expect("ServiceType not eixst.");
        Assert.That(locator.GetService<Third>(), Is.Null);
    }

    [Test]
    public void TheNewestListenerIsCalledFirst()
    {
        string? last = null;
        EventDispatcher.AddEventListener("e", (_, _) => calls.Add("a"));
        EventDispatcher.AddEventListener("e", (_, _) => calls.Add("b"), dispatchOnce: true);
        last = EventDispatcher.AddEventListener("e", (_, _) =>
        {
            calls.Add("c");
            EventDispatcher.RemoveEventListener("e", last);
            EventDispatcher.AddEventListener("e", (_, _) => calls.Add("new"), dispatchOnce: true);
        });
        EventDispatcher.DispatchEvent("e");
        EventDispatcher.DispatchEvent("e");
        Assert.That(string.Join(" ", calls), Is.EqualTo("c b a new a"));
        Assert.That(EventDispatcher.EventListenerCountByType("e"), Is.EqualTo(1));
    }

    [Test]
    public void AListenerMayRemoveOlderOnes()
    {
        string? oldest = EventDispatcher.AddEventListener("e", (_, _) => calls.Add("a"));
        EventDispatcher.AddEventListener("e", (_, _) => calls.Add("b"));
        EventDispatcher.AddEventListener("e", (_, _) =>
        {
            calls.Add("c");
            EventDispatcher.RemoveEventListener("e", oldest);
        });
        EventDispatcher.DispatchEvent("e");
        Assert.That(string.Join(" ", calls), Is.EqualTo("c b"));
    }

    [Test]
    public void SettingsKeepTheirFirstValueUnlessReplaced()
    {
        var context = Context.GetInstance();
        context.PutData("none", "key", 1);
        Assert.That(context.ContainsData("none", "key"), Is.False);
        ContextBuilder
            .Create()
            .BeginContext("a")
            .PutData("key", 1)
            .EndContext()
            .BeginContext("a")
            .PutData("key", 2)
            .PutData("other", 1)
            .PutData("other", 2, overwrite: true);
        Assert.That((context.GetData("a", "key"), context.GetData("a", "other")), Is.EqualTo(((object)1, (object)2)));
    }

    [TestCase("1.2", "1.10", -1)]
    [TestCase("1.2.0", "1.2", 1)]
    [TestCase("3.4.5", "3.4.5", 0)]
    public void AppVersions(string a, string b, int expected) =>
        Assert.That(Math.Sign(QVUtils.CompareAppVersions(a, b)), Is.EqualTo(expected));

    [Test]
    public void PackedTextsRoundTrip()
    {
        const string text = "Grüße aus dem Garten 🌱";
        Assert.That(StringUtils.DecompressGZIP(StringUtils.CompressGZIP(text)), Is.EqualTo(text));
        var crypter = new Crypter("000102030405060708090a0b0c0d0e0f", new byte[16]);
        Assert.That(crypter.decrypt(crypter.encrypt(text)), Is.EqualTo(text));
        Assert.That(MD5Tool.CalculateMD5Hash(""), Is.EqualTo("d41d8cd98f00b204e9800998ecf8427e"));
    }

    private abstract class Noted(List<string> calls, Type? needs) : AbstractService, IService
    {
        protected override IEnumerable<(Type Dependency, Action<IService> Take)> Dependencies => needs is null ? [] : [(needs, _ => { })];

        public void Awake() => calls.Add(GetType().Name + " awakes");

        public void Start() => calls.Add(GetType().Name + " starts");
    }

    private sealed class First(List<string> calls) : Noted(calls, null);

    private sealed class Second(List<string> calls, Type needs) : Noted(calls, needs);

    private sealed class Third(List<string> calls, Type needs) : Noted(calls, needs);

    private sealed class Fourth(List<string> calls) : Noted(calls, null);
}
