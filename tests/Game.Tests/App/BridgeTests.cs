using System.Reflection;
using Zuvivi.Publisher;

namespace Zuvivi.Tests;

/// <summary>The game's side of the publisher's services.</summary>
public class BridgeTests : GameTest
{
    private PublisherServices services = null!;

    [SetUp]
    public void Begin()
    {
        NorvikSdk.Use(services = OwnServices.Open(), new ScriptedHost());
        NorvikSdk.Init();
        Game.OnRegistCloudFunction();
    }

    [Test]
    public void TheServersTimeComesOnALaterFrameAndRuns()
    {
        DateTime? told = null;
        int failed = 0;
        NetworkHelper.TryExecuteWithServerTime(time => told = time, () => failed++, useCacheStatus: true);
        Assert.That((NetworkHelper.isGetServerSuccess, failed), Is.EqualTo((false, 1)));
        Assert.That(NetworkHelper.ServerUtc, Is.EqualTo(Clock.UtcNow));

        NetworkHelper.TryExecuteWithServerTime(time => told = time, () => failed++);
        Assert.That(told, Is.Null);
        Frame();
        Assert.That((NetworkHelper.isGetServerSuccess, told), Is.EqualTo((true, Clock.UtcNow)).Using<DateTime>(Near));

        services.ClockShift = TimeSpan.FromDays(3);
        NetworkHelper.Instance.OnUpdatePer15s();
        Frame();
        Clock.Advance(TimeSpan.FromSeconds(10));
        Assert.That(NetworkHelper.ServerUtc, Is.EqualTo(Clock.UtcNow.AddDays(3)).Within(TimeSpan.FromSeconds(0.1)));
        Assert.That(TimeUtils.IsToday(Clock.UtcNow.AddDays(3)));

        static bool Near(DateTime a, DateTime b) => (a - b).Duration() < TimeSpan.FromSeconds(0.1);
    }

    [Test]
    public void ThreeFailuresLoseTheTimeButNotTheClock()
    {
        NetworkHelper.TryExecuteWithServerTime();
        Frame();
        int failed = 0;
        services.Script.Never("date").Never("date").Fail("date");
        for (int i = 0; i < 3; i++)
            NetworkHelper.TryExecuteWithServerTime(null, () => failed++);
        Frame();
        Assert.That((failed, NetworkHelper.isGetServerSuccess, NetworkHelper.OnceConnectSuccess), Is.EqualTo((3, false, true)));
        NetworkHelper.Instance.OnUpdatePer3s();
        Frame();
        Assert.That(NetworkHelper.isGetServerSuccess);
    }

    [TestCase("""date|{"value":"soon"}""")]
    [TestCase("""date|{"other":1}""")]
    [TestCase("""date|{"value":99999999999999999}""")]
    public void AnAnswerWithoutAReadableTimeIsIgnored(string answer)
    {
        int failed = 0;
        services.Script.Instead("date", answer);
        Session.Log.Expect("[ConvertUtcToDateTime] error!");
        NetworkHelper.TryExecuteWithServerTime(_ => Assert.Fail("no time came"), () => failed++);
        Frame();
        Assert.That((failed, NetworkHelper.isGetServerSuccess), Is.EqualTo((1, false)));
    }

    [Test]
    public void EarlyPurchasesAreReportedOnceInOrder()
    {
        var told = new List<string>();
        NorvikSdkListener.Receive("onPaymentSuccess", "5");
        NorvikSdkListener.Receive("onPaymentSuccess", "6");
        NorvikSdkListener.Receive("onPaymentSuccessWithPayload", "12|abc|77");
        var listener = NorvikSdkListener.Instance;
        listener.CompletedLoadPayData();
        NorvikSdkListener.OnPaymentEvent += (result, id) => told.Add($"{result} {id}");
        NorvikSdkListener.OnPaymentWithPayloadEvent += (result, id, payload) =>
            told.Add($"{result} {id} {payload} {NorvikSdkListener.OrderNumber}");
        listener.CompletedLoadPayData();
        listener.CompletedLoadPayData();
        Assert.That(told, Is.EqualTo(new[] { "Success 5", "Success 6", "Success 12 abc 77" }));
    }

    [TestCase("onReceiveReward", "0|3|shop", "RewardAdShowFinished 3 shop 2")]
    [TestCase("onReceiveReward", "1|3", "RewardAdShowFailed 3 Default 2")]
    [TestCase("onReceiveReward", "", "RewardAdShowFailed -1 Default 2")]
    [TestCase("onAdShow", "2|x", "RewardAdShown -1 x 2")]
    [TestCase("onAdShow", "4|x", "AdShown -1 x 4")]
    [TestCase("onAdClicked", "9|x", "FullAdClicked -1 x 9")]
    [TestCase("onVideoAdClosed", "x", "RewardAdClosed -1 x 2")]
    public void VideoMessages(string message, string text, string expected)
    {
        string told = "";
        NorvikSdkListener.OnAdEvent += (type, reward, tag, kind) => told = $"{type} {reward} {tag} {kind}";
        NorvikSdkListener.Receive(message, text);
        Assert.That(told, Is.EqualTo(expected));
    }

    [TestCase("onPaymentFail", "x", "FormatException")]
    [TestCase("onNothing", "", "nobody knows")]
    public void ABadMessageIsReportedAndTheNextIsHandled(string message, string text, string report)
    {
        Session.Log.Expect(report);
        NorvikSdkListener.Receive(message, text);
        string heard = "";
        NorvikSdkListener.OnChatMessage += line => heard = line;
        NorvikSdkListener.Receive("onChatMessage", "hello");
        Assert.That(heard, Is.EqualTo("hello"));
    }

    [TestCase("social-decline_gift|{\"result\":\"ok\"}", "functionName:social-decline_gift no switch handle!")]
    [TestCase("social-init|{\"secret\":", "parse error! social-init")]
    [TestCase("social-init|{\"a\":1}|", null)]
    [TestCase("social-decline_gift|{}", null)]
    [TestCase("admin-app_feedback|{\"result\":\"ok\"}", null)]
    public void Replies(string reply, string? report)
    {
        if (report is not null)
            Session.Log.Expect(report);
        NorvikSdkListener.Instance.onCloudFunctionResult(reply);
        Assert.That(Session.Log.Lines.Select(line => line.Text), Has.None.Contains("secret"));
    }

    [Test]
    public void ConfirmedInvitations()
    {
        int told = 0;
        Game.FriendsSystem_ConfirmInvite(() => told++);
        var listener = NorvikSdkListener.Instance;
        listener.onCloudFunctionResult("""social-confirm_invite|{"result":"ok","data":{"invite_num":3},"refresh_time_secs":60}""");
        Assert.That((Game.ConfirmInviteNum, Game.lastConfirmInviteRemainSeconds, told), Is.EqualTo((3, 60, 1)));
        listener.onCloudFunctionResult("""social-confirm_invite|{"result":"ok","data":"{\"invite_num\":4}"}""");
        Assert.That((Game.ConfirmInviteNum, Game.lastConfirmInviteRemainSeconds, told), Is.EqualTo((4, -1, 2)));
    }

    // An operation that the services don't know is reported, which fails the test.
    [Test]
    public void TheServicesHandleEveryBridgeCall()
    {
        foreach (var call in typeof(NorvikSdk).GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly))
        {
            if (call.IsSpecialName || call.Name is nameof(NorvikSdk.Use) or nameof(NorvikSdk.Init))
                continue;
            call.Invoke(
                null,
                [
                    .. call.GetParameters()
                        .Select(parameter =>
                            parameter.ParameterType switch
                            {
                                var type when type == typeof(string) => (object)"{}",
                                { IsValueType: true } type => Activator.CreateInstance(type),
                                _ => Array.Empty<long>(),
                            }
                        ),
                ]
            );
        }
        Frame();
    }

    [Test]
    public void ParametersAreSerialisedAsAsciiJson() =>
        Assert.That(
            NorvikJson.Serialize(
                new Dictionary<string, object?>
                {
                    ["a"] = 1,
                    ["é\""] = new List<object?> { true, null, 2.5, 'x', "\n" },
                }
            ),
            Is.EqualTo("""{"a":1,"\u00e9\"":[true,null,2.5,"x","\n"]}""")
        );

    [Test]
    public void TheBridgeReportsTheProgramsVersion()
    {
        var version = GameVersionHelper.Instance;
        Assert.That(
            (
                version.GetLocalVersion(),
                version.GetLocalVersionInt(),
                version.IsLastVersion(),
                version.IsMajorVersion(),
                version.NeedForceUpdate()
            ),
            Is.EqualTo((ServiceSetup.DefaultVersion, int.Parse(ServiceSetup.DefaultVersion.Replace(".", "")), true, true, false))
        );
    }

    [TestCase("1.10.0", "1.9.5", CompareOption.Large, true)]
    [TestCase("1.2", "1.2.0", CompareOption.Equal, false)]
    [TestCase("1.2.0", "1.2", CompareOption.Large, true)]
    [TestCase("1.2.x", "1.2.0", CompareOption.LargeOrEqual, true)]
    [TestCase("", "1.2.9", CompareOption.SmallOrEqual, true)]
    [TestCase("1.2.8", "1.2.9", CompareOption.Small, true)]
    public void Versions(string a, string b, CompareOption option, bool expected) =>
        Assert.That(GameVersionHelper.Instance.CompareVersion(a, b, option), Is.EqualTo(expected));

    private static void Frame() => World.Current.RunFrame(1 / 60f);
}

public class BridgeWithoutServicesTests : GameTest
{
    [Test]
    public void EveryCallHasItsDefault()
    {
        NorvikSdk.CloudFunction("date");
        NorvikSdk.HideProgressBar();
        Assert.Multiple(() =>
        {
            Assert.That(NorvikSdk.HasRewardAd(), Is.False);
            Assert.That(NorvikSdk.GetConfig(9), Is.EqualTo("_"));
            Assert.That(NorvikSdk.GetPaymentData(1), Is.EqualTo("{}"));
            Assert.That(NorvikSdk.MMGetIntValue("a", 7), Is.EqualTo(7));
            Assert.That(NorvikSdk.GetRemoteConfigString("a"), Is.EqualTo(""));
            Assert.That(GameVersionHelper.Instance.GetLocalVersion(), Is.EqualTo("1.2.9"));
        });
    }
}
