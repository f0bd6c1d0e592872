namespace Zuvivi.Tests;

public class ServicesTests
{
    [Test]
    public void AnswersComeOnALaterFrameInTheOrderOfTheCalls()
    {
        using var bench = new Bench();
        bench.Call("readFirestore", "play_data");
        bench.Call("cloudfunction", "date");
        bench.Call("readFirestore", "configs", "eventInfo");
        long now = new DateTimeOffset(bench.Clock.UtcNow).ToUnixTimeMilliseconds();
        Assert.That(
            bench.Frame(),
            Is.EqualTo(
                new[]
                {
                    "onFirestoreReadData play_data|{}",
                    $$"""onCloudFunctionResult date|{"value":{{now}}}""",
                    "onFirestoreReadData configs|eventInfo|{}",
                }
            )
        );
        Assert.That(bench.Frame(), Is.Empty);
    }

    [Test]
    public void ARequestMadeDuringAReplyIsAnsweredInTheNextFrame()
    {
        using var bench = new Bench();
        bench.Call("readFirestore", "a");
        bench.Frame();
        bench.Call("readFirestore", "b");
        // Whoever asks while messages are handed over is inside the same frame.
        int came = 0;
        bench.Services.Deliver((_, _) => came++);
        Assert.That(came, Is.Zero);
        Assert.That(bench.Frame(), Has.Length.EqualTo(1));
    }

    // The game's side of a silent sign-in.
    [Test]
    public void EveryStartSignsInWithoutAQuestion()
    {
        using var bench = new Bench();
        Assert.That(bench.Call("getFirebaseUserId"), Is.EqualTo(""));
        Step("onLoginGoogleFailure ", "loginGoogle");
        Assert.That(bench.Call("me"), Is.EqualTo(""));
        Step("onFirestoreConnected {}", "initFirestoreAfterSignIn", "anonymously");
        string id = (string)bench.Call("getFirebaseUserId")!;
        Assert.That(id, Has.Length.EqualTo(32));
        Step("onFirestoreReadData play_baseinfo|{}", "readFirestore", "play_baseinfo");
        Step("onFirestoreSnapshot messages|{}", "snapshotFirestore", "messages");
        Step("onFirestoreReadData push_notification|{}", "readFirestore", "push_notification");
        bench.Call("readFirestore", "user_mails");
        Assert.That(bench.Frame(), Has.One.Match("^onFirestoreReadData user_mails.*Mail/Welcome"));
        Step("onFirestoreSetSuccess play_baseinfo", "setFirestore", "play_baseinfo", """{"uid":"7f3c","score":1}""");
        Step("onFirestoreUpdateSuccess play_baseinfo|backupTime", "updateFirestore", "play_baseinfo", "backupTime", """{"score":2}""");
        Step("""onFirestoreReadData play_baseinfo|{"uid":"7f3c","score":2}""", "readFirestore", "play_baseinfo");
        bench.Call("signOutFirestore");
        Assert.That(bench.Call("getFirebaseUserId"), Is.EqualTo(""));
        Assert.That(bench.Host.Asked, Is.Empty);

        void Step(string answer, string operation, params object?[] arguments)
        {
            bench.Call(operation, arguments);
            Assert.That(bench.Frame(), Is.EqualTo(new[] { answer }));
        }
    }

    [Test]
    public void DocumentsEscapeVerticalBarsAndRefuseNonObjects()
    {
        using var bench = new Bench();
        bench.Call("setFirestore", "a", """{"name":"x|y"}""");
        bench.Call("setFirestore", "a", "{broken");
        bench.Call("updateFirestore", "a", "tag", "[1]");
        bench.Call("mergeFirestore", "a", """{"more":"|"}""");
        bench.Call("readFirestore", "a");
        Assert.That(
            bench.Frame(),
            Is.EqualTo(new[] { "onFirestoreSetSuccess a", """onFirestoreReadData a|{"name":"x\u007cy","more":"\u007c"}""" })
        );
        Assert.That(bench.Reports, Has.Count.EqualTo(2));
    }

    [Test]
    public void AWatchedDocumentIsSentAtOnceAndAfterEachChange()
    {
        using var bench = new Bench();
        bench.Call("snapshotFirestore", "messages");
        bench.Call("mergeFirestore", "messages", """{"snap":true}""");
        Assert.That(
            bench.Frame(),
            Is.EqualTo(new[] { "onFirestoreSnapshot messages|{}", """onFirestoreSnapshot messages|{"snap":true}""" })
        );
    }

    [Test]
    public void UnknownCallsAreReportedAndGetNoReply()
    {
        using var bench = new Bench();
        Assert.That(bench.Call("openTheMoon"), Is.Null);
        bench.Call("cloudfunction", "no-such", "{}");
        Assert.That(bench.Frame(), Is.Empty);
        Assert.That(bench.Reports, Is.EqualTo(new[] { "The services know no operation \"openTheMoon\"." }));
    }

    [TestCase(7, "DE")]
    [TestCase(8, "100000")]
    [TestCase(9, "10.0.0")]
    [TestCase(10, "_")]
    public void Facts(int id, string expected)
    {
        using var bench = new Bench();
        Assert.That(bench.Call("getConfig", id), Is.EqualTo(expected));
    }

    [Test]
    public void BusySignHidesByItself()
    {
        using var bench = new Bench();
        bench.Call("showProgressBar");
        bench.Frame(9);
        Assert.That(bench.Host.Asked, Is.EqualTo(new[] { "busy True" }));
        bench.Frame(1);
        Assert.That(bench.Host.Asked, Is.EqualTo(new[] { "busy True", "busy False" }));
    }

    [Test]
    public void AScriptChangesTheNextAnswers()
    {
        using var bench = new Bench();
        bench
            .Services.Script.Never("readFirestore a")
            .Twice("readFirestore b")
            .Late("readFirestore c", seconds: 6)
            .Instead("readFirestore d", "d|x")
            .Fail("date")
            .Hold("readFirestore e", until: "readFirestore f");
        foreach (string name in (string[])["a", "b", "c", "d", "e", "f"])
            bench.Call("readFirestore", name);
        bench.Call("cloudfunction", "date");
        Assert.That(bench.Frame().Select(line => line.Split(' ')[1]), Is.EqualTo(new[] { "b|{}", "b|{}", "d|x", "f|{}", "date|failed" }));
        Assert.That(bench.Frame(), Is.EqualTo(new[] { "onFirestoreReadData e|{}" }));
        Assert.That(bench.Frame(6), Is.EqualTo(new[] { "onFirestoreReadData c|{}" }));
        bench.Call("readFirestore", "a");
        Assert.That(bench.Frame(), Has.Length.EqualTo(1));
    }

    // Days from the program's making to the last visit, from there to now; whether the player was asked and said yes.
    [TestCase(1, 1, false, true, true)]
    [TestCase(1, 27, false, true, true)]
    [TestCase(1, 28, true, true, true)]
    [TestCase(1, 28, true, false, false)]
    [TestCase(10, -1, true, false, false)]
    [TestCase(10, -11, true, false, false)]
    public void TheDateMustBeTrusted(int visit, int days, bool isAsked, bool saysYes, bool answers)
    {
        using var folder = new TestFolder();
        var built = new DateTime(2026, 3, 1, 0, 0, 0, DateTimeKind.Utc);
        using (new Bench(folder.Path, new ManualClock(built.AddDays(visit)), builtOn: built)) { }
        using var bench = new Bench(folder.Path, new ManualClock(built.AddDays(visit + days)), builtOn: built, dateIsRight: saysYes);
        Assert.That(bench.Host.Asked, Has.Count.EqualTo(isAsked ? 1 : 0));
        bench.Call("cloudfunction", "date");
        Assert.That(bench.Frame(), Has.Length.EqualTo(answers ? 1 : 0));
    }

    [TestCase(28)]
    [TestCase(-2)]
    public void TheDateIsInDoubtWhileTheClockIsSetToAnotherTime(int days)
    {
        using var bench = new Bench(dateIsRight: false);
        bench.Frame();
        Assert.That((AnswersAfter(days), bench.Host.Asked.Count), Is.EqualTo((0, 1)));
        Assert.That((AnswersAfter(-days), bench.Host.Asked.Count), Is.EqualTo((1, 1)));

        int AnswersAfter(int jump)
        {
            bench.Clock.Advance(TimeSpan.FromDays(jump));
            bench.Frame();
            bench.Call("cloudfunction", "date");
            return bench.Frame().Length;
        }
    }
}
