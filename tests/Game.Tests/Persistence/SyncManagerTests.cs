using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Persistence;

/// <summary>The sync manager with a store that answers as a test wishes.</summary>
public class SyncManagerTests : GameTest
{
    private sealed class Store(Action<Store, ISyncCommand, Action<ResponseStatus, ErrorStatus>> answer) : QVSyncManager
    {
        public readonly List<ISyncCommand> Commands = [];
        public int Reconnects;
        public bool IsBack;

        protected override void DoStart() { }

        protected override void DoReconnect()
        {
            Reconnects++;
            if (IsBack)
                SetConnected();
        }

        protected override void ExecuteSyncCommand(ISyncCommand command, Action<ResponseStatus, ErrorStatus> callback)
        {
            Commands.Add(command);
            answer(this, command, callback);
        }

        public override void LoadGameState(Action<bool>? callback) => callback?.Invoke(true);

        public override void QueryAllData() { }
    }

    private static readonly Action<Store, ISyncCommand, Action<ResponseStatus, ErrorStatus>> yes = (_, _, callback) =>
        callback(new(ReturnCode.Success, ""), default);
    private static readonly Action<Store, ISyncCommand, Action<ResponseStatus, ErrorStatus>> silence = (_, _, _) => { };

    private static Store Begin(Action<Store, ISyncCommand, Action<ResponseStatus, ErrorStatus>> answer)
    {
        var store = new Store(answer);
        QVSyncManager.CreateInstance(store, new SceneObject("Game").Add<SaveHost>());
        return store;
    }

    private static SyncAction Replace(string file, string json) => new SyncAction_ReplaceFile(file, new QVSyncObject(json));

    private static void Seconds(double seconds)
    {
        for (int i = 0; i < seconds * 20; i++)
            World.Current.RunFrame(0.05f);
    }

    [Test]
    public void EqualActionsBecomeOneCommandAndALaterReplacementWins()
    {
        var store = Begin(yes);
        store.ApplyActionToGameState(SyncType.Asynchronous, Replace("A", """{"1":{"7":1,"8":1}}"""));
        store.ApplyActionToGameState(SyncType.Asynchronous, Replace("B", """{"1":1}"""));
        store.ApplyActionToGameState(SyncType.Asynchronous, Replace("A", """{"1":{"8":1}}"""));
        store.ApplyActionToGameState(SyncType.Asynchronous, new SyncAction_ClearFile("B"));
        bool? done = null;
        store.Flush(result => done = result);

        var commands = ((SequenceServerAction)store.Commands.Single()).Items;
        Assert.That(
            ((SaveServerAction)commands["0"]).Data,
            Is.EqualTo(new QVKeyValuePair[] { new("A", """{"1":{"8":1}}"""), new("B", """{"1":1}""") }),
            "sold items stay sold"
        );
        Assert.That(((ClearFileServerAction)commands["1"]).Data.Single().key, Is.EqualTo("B"));
        Assert.That((done, store.GetGameSyncFile("B").IsEmpty(), store.GetFilenames().Length), Is.EqualTo(((bool?)true, true, 2)));
    }

    [Test]
    public void ABatchCountsOnce()
    {
        var store = Begin(yes);
        var batch = new QVSyncAction(SyncType.Asynchronous, Replace("A", """{"1":1}"""));
        Assert.That(store.ApplyActionToGameState(batch));
        Session.Log.Expect("sync_exception=ALREADY_CONSUMED");
        Assert.That(store.ApplyActionToGameState(batch), Is.False);
    }

    [Test]
    public void ATimedOutCommandIsResentAfterReconnecting()
    {
        var store = Begin(
            (store, _, callback) =>
            {
                if (store.IsBack)
                    yes(store, null!, callback);
            }
        );
        var told = new List<string>();
        store.OnConnectionWarningEvent += waits => told.Add($"warning {waits}");
        store.OnConnectionErrorEvent += told.Add;
        store.ApplyActionToGameState(SyncType.Asynchronous, Replace("A", """{"1":1}"""));
        Seconds(10);
        Assert.That(told, Is.EqualTo(new[] { "warning True" }));
        Seconds(5);
        Assert.That((store.Reconnects, store.IsConnected, told[^1]), Is.EqualTo((1, false, "CNX_TIMEOUT")));
        Session.Log.Expect("!!! Re-throw connection error event!");
        Seconds(5);
        Assert.That(told[^1], Is.EqualTo("CNX_WAITING"));
        store.IsBack = true;
        store.Reconnect();
        Seconds(1);
        Assert.That((store.IsConnected, store.Commands.Count), Is.EqualTo((true, 2)));
    }

    [Test]
    public void ASynchronousSendThatTimesOutDoesntWaitAndIsSentAgain()
    {
        var store = Begin(
            (store, _, callback) => callback(new(store.Commands.Count == 1 ? ReturnCode.TIMEOUT : ReturnCode.Success, ""), default)
        );
        bool? done = null;
        store.ApplyActionToGameState(SyncType.Asynchronous, Replace("A", """{"1":1}"""));
        store.Flush(result => done = result);
        Assert.That((done, store.HasPending), Is.EqualTo(((bool?)false, true)));
        Seconds(0.2);
        Assert.That((store.Commands.Count, store.HasPending, store.IsConnected), Is.EqualTo((2, false, true)));
    }

    [Test]
    public void AnErrorStopsTheManagerPermanently()
    {
        var store = Begin(silence);
        (string, string)? stopped = null;
        store.OnSyncErrorEvent += (code, message) => stopped = (code, message);
        store.ApplyActionToGameState(SyncType.Asynchronous, Replace("A", """{"1":1}"""));
        bool? done = null;
        store.Flush(result => done = result);
        Assert.That(done, Is.False, "a synchronous flush doesn't wait");
        Seconds(0.1);
        Assert.That((stopped, store.IsConnected), Is.EqualTo((((string, string)?)("", ""), false)));
    }

    [Test]
    public void ValuesInTheServicesStoreKeepTheirTypes()
    {
        Assert.That((MMUtils.GetInt("a", 5), MMUtils.HasKey("a")), Is.EqualTo((5, false)));
        NorvikSdk.Use(OwnServices.Open(), new ScriptedHost());
        NorvikSdk.Init();
        Preferences.SetInt("old", 1);
        MMUtils.SetFloat("f", 0.25f);
        Assert.That(
            (MMUtils.GetFloat("f", 2), MMUtils.GetFloat("g", 2.5f), MMUtils.GetBool("old", false, true), Preferences.Has("old")),
            Is.EqualTo((0.25f, 2.5f, true, false))
        );

        ServerDate.Tell(TimeUtils.UtcNow);
        Assert.That(MMHelper.IsTodayDailyFirstLevel());
        MMHelper.SetTodayDailyFirstTime();
        Assert.That(MMHelper.IsTodayDailyFirstLevel(), Is.False);
        Clock.Advance(TimeSpan.FromDays(1));
        Assert.That(MMHelper.IsTodayDailyFirstLevel());
    }
}
