/*
 * Drives a saved game through arrivals, presses and restarts to check when AutoPanelManager opens
 * the panels in its Greetings list. Greet replaces that list. Row makes a greeting that is ready
 * whenever asked, opens UIPanel_CoinInfo and writes to opened, while noticed records those that
 * did not have to make way. An arrival is played by two calls in this order: CountAnew, then
 * AutoShow_GetInHome. A restart gives a new RunningGame, which must go back into the field game so
 * that later steps and End use the one that runs.
 */
using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Ui;

/// <summary>The panels that open by themselves: when, how often, and how many.</summary>
public sealed class GreetingTests : SavedGameTest
{
    private readonly List<string> opened = [];
    private readonly List<string> noticed = [];

    private RunningGame game = null!;

    [SetUp]
    public void Start()
    {
        opened.Clear();
        noticed.Clear();
        game = new RunningGame(Folder, new ManualClock(new DateTime(2026, 3, 4, 12, 0, 0, DateTimeKind.Utc))).StartUp();
        // The game's own greetings are taken out, so they can't mix with the rows of a test.
        AutoPanelManager.Instance.Greetings = [];
        game.Run("lessons end; wait 2; close; wait 1");
    }

    [TearDown]
    public void End() => game.Dispose();

    [Test]
    public void EachComesAsOftenAsItsRowSays()
    {
        // The clock starts on 4 March at noon. The second arrival uses up TwiceADay, and the third
        // leaves only WhenDue. A kill an hour later starts a new run on the same day, so just
        // OnceARun returns. One more day brings back the daily ones, and six more complete the
        // week for OnceAWeek. Once never returns, so the counts have to survive both kinds of
        // restart.
        Assert.That(Arrive(), Is.EqualTo("WhenDue OnceARun OnceADay TwiceADay OnceAWeek Once"));
        Assert.That(Arrive(), Is.EqualTo("WhenDue TwiceADay"));
        Assert.That(Arrive(), Is.EqualTo("WhenDue"));
        game = game.Restart(TimeSpan.FromHours(1), kill: true);
        Assert.That(Arrive(), Is.EqualTo("WhenDue OnceARun"));
        game = game.Restart(TimeSpan.FromDays(1));
        Assert.That(Arrive(), Is.EqualTo("WhenDue OnceARun OnceADay TwiceADay"));
        game = game.Restart(TimeSpan.FromDays(6));
        Assert.That(Arrive(), Is.EqualTo("WhenDue OnceARun OnceADay TwiceADay OnceAWeek"));

        string Arrive()
        {
            // Each kind gets an arrival of its own with a single row in the list, so the limit of
            // three greetings for an arrival can't interfere. The names therefore follow the order
            // of the enum.
            opened.Clear();
            foreach (var howOften in Enum.GetValues<HowOften>())
            {
                Greet(Row(howOften));
                game.Run("close; wait 3");
                AutoPanelManager.CountAnew();
                AutoPanelManager.Instance.AutoShow_GetInHome();
                game.Run("wait 3");
            }
            return string.Join(' ', opened);
        }
    }

    [TestCase(GreetingTime.Arrival)]
    [TestCase(GreetingTime.Anytime)]
    public void WhatWaitsForABusyHandStillComesAfterAKill(GreetingTime time)
    {
        Greet(Row(HowOften.Once, time));
        // The hand is not released in this run, so it stays busy for the whole wait.
        game.Host.Hand.Press(new Vector2(640, 360));
        game.Run("wait 5");
        Assert.That(opened, Is.Empty);
        game = game.Restart(kill: true);
        Greet(Row(HowOften.Once, time));
        game.Run("wait 5; close");
        // A greeting that has not opened must not be counted as shown, or a Once row would be lost
        // for good.
        Assert.That(opened, Has.Count.EqualTo(1));
    }

    [Test]
    public void ThreeGreetAtAnArrivalAndLaterOneAtATime()
    {
        // The remainder makes the times alternate: number 1 gives 1 % 2 + 1 = 2, which is Anytime,
        // and number 2 gives 1, which is Arrival. The names run from "Anytime 0" to "Anytime 4".
        Greet([
            .. Enumerable
                .Range(1, 5)
                .Select(static number => (GreetingTime)(number % 2 + 1))
                .Select((time, place) => Row(HowOften.OnceARun, time, $"{time} {place}")),
        ]);
        AutoPanelManager.CountAnew();
        AutoPanelManager.Instance.AutoShow_GetInHome();
        Close(5);
        Assert.That(opened, Is.EqualTo((string[])["Anytime 0", "Arrival 1", "Anytime 2"]));
        // Waiting alone brings no fourth greeting; the player has to play first. Then "Arrival 3"
        // is passed over and "Anytime 4" opens.
        game.Run("wait 10");
        Play();
        Close(2);
        Assert.That(opened[3..], Is.EqualTo((string[])["Anytime 4"]), "what belongs to an arrival waits for the next one");

        Greet(Row(HowOften.OnceARun, GreetingTime.Anytime, "a"), Row(HowOften.OnceARun, GreetingTime.Anytime, "b"));
        // A new list doesn't lift the rule: nothing opens before the next play, and after it only
        // "a" does, although "b" is ready too.
        Close(3);
        Assert.That(opened, Has.Count.EqualTo(4));
        Play();
        Close(3);
        Assert.That(opened[4..], Is.EqualTo((string[])["a"]));

        void Close(int times)
        {
            for (; times > 0; times--)
                game.Run("wait 4; close");
        }

        void Play()
        {
            game.Host.Hand.Press(new Vector2(640, 360));
            game.Host.Frames(5);
            game.Host.Hand.Release();
        }
    }

    [Test]
    public void TheNextFollowsAtOnceAtAnArrivalAndLaterWhenTheHandRestsFromEverything()
    {
        Greet(Row(HowOften.OnceARun, name: "first"), Row(HowOften.OnceARun, name: "second"));
        AutoPanelManager.CountAnew();
        AutoPanelManager.Instance.AutoShow_GetInHome();
        game.Until(() => opened.Count == 1);
        game.Run("wait 1");
        // The corner belongs to the mask, so this closes the first window. During an arrival the
        // second follows within 0.6 seconds, without waiting for the hand to rest.
        game.Host.Hand.Tap(new Vector2(3, 3));
        game.Run("wait 0.6");
        Assert.That(opened, Has.Count.EqualTo(2));

        game.Run("close; wait 20");
        game.Host.Hand.Tap(new Vector2(640, 360));
        Greet(Row(HowOften.OnceARun, GreetingTime.Anytime, "later"));
        // Taps two seconds apart hold the greeting back for eight seconds, even though they land
        // at the edge of the screen. It opens only in the five quiet seconds that follow.
        for (int i = 0; i < 4; i++)
        {
            game.Run("wait 2");
            game.Host.Hand.Tap(new Vector2(640, 3));
        }
        Assert.That(opened, Has.Count.EqualTo(2));
        game.Run("wait 5");
        Assert.That(opened, Has.Count.EqualTo(3));
    }

    [Test]
    public void NoneOpensWhileTheHandPlaysOnAfterTheOneBefore()
    {
        Greet(
            new Greeting(
                "first",
                HowOften.OnceARun,
                GreetingTime.Arrival,
                static () => true,
                () => UIManager.Instance!.OpenUIPanel("Setting/UIPanel_Setting")
            ),
            Row(HowOften.OnceARun)
        );
        AutoPanelManager.CountAnew();
        AutoPanelManager.Instance.AutoShow_GetInHome();
        game.Run("wait 4");
        game.Host.Hand.Type(Key.Escape);
        game.Run("wait 0.3");
        // A press in the garden right after the close makes even an arrival's next greeting wait.
        // Nothing opens in the 2.5 seconds after the tap, and it has opened after 4.5.
        game.Host.Hand.Tap(new Vector2(640, 360));
        game.Run("wait 2.5");
        Assert.That(opened, Is.Empty);
        game.Run("wait 2");
        Assert.That(opened, Has.Count.EqualTo(1));
    }

    // Seconds since the second window has opened, and whether it takes a press then.
    [TestCase(0, false)]
    [TestCase(0.1f, false)]
    [TestCase(0.5f, false)]
    [TestCase(0.7f, true)]
    public void WhatWasMeantForTheGardenIsNotTakenByTheNextWindow(float seconds, bool isForIt)
    {
        // Up to half a second after the window opened, a press is not for it: the tap reaches the
        // settings button behind it, and Escape does nothing. At 0.7 seconds either press closes
        // the window and no panel is left.
        foreach (bool isKey in (bool[])[false, true])
        {
            // OnceARun is counted by the name of the row, so the second pass needs names of its
            // own or nothing would open.
            OpenSecond($"{isKey}");
            game.Run($"wait {seconds}");
            if (isKey)
                game.Host.Hand.Type(Key.Escape);
            else
                game.Host.Hand.Tap(CommonUISystem.Instance!.mainPanel!.settingBtn!);
            game.Run("wait 1");
            Assert.That(
                UIManager.GetCurrentActiveUI()?.Name,
                Is.EqualTo(
                    isForIt ? null
                    : isKey ? "UIPanel_CoinInfo"
                    : "UIPanel_Setting"
                ),
                $"key {isKey}"
            );
            game.Run("close; wait 3");
        }
    }

    [Test]
    public void AGreetingThatMadeWayComesAgainAtTheNextArrival()
    {
        OpenSecond("");
        game.Host.Hand.Tap(CommonUISystem.Instance!.mainPanel!.settingBtn!);
        game.Run("wait 2; close; wait 5");
        Assert.That(opened, Has.Count.EqualTo(2));
        // The second greeting did open, but it gave way to the settings. It is therefore not
        // noticed and stays due for the next arrival, while the first is done for this run.
        Assert.That(noticed, Is.EqualTo((string[])["first "]));
        AutoPanelManager.CountAnew();
        AutoPanelManager.Instance.AutoShow_GetInHome();
        game.Run("wait 5; close");
        Assert.That(opened, Is.EqualTo((string[])["first ", "second ", "second "]));
        Assert.That(noticed, Is.EqualTo((string[])["first ", "second "]));
    }

    /// <summary>It closes all windows while it opens.</summary>
    [Test]
    public void TheStarFundGreetsOnceAfterItsLevelWasOverAtAKill()
    {
        StarFundManager.Instance.TrySetLevel();
        StarFundManager.Instance.DebugGainStar();
        StarFundManager.Instance.TryGetAllRewards();
        game = game.Restart(kill: true);
        // The game's own row is picked from the list as it stands after the restart and put behind
        // a test row, so that it opens as the second one.
        AutoPanelManager.Instance.Greetings =
        [
            Row(HowOften.OnceARun),
            .. AutoPanelManager.Instance.Greetings.Where(static row => row.Key == "StarFund"),
        ];
        StarFundManager.Instance.DebugGainStar();
        Assert.That(StarFundManager.Instance.ShouldAutoPop(), Is.True);
        AutoPanelManager.CountAnew();
        AutoPanelManager.Instance.AutoShow_GetInHome();
        game.Run("wait 3; close; wait 4");
        Assert.That(opened, Has.Count.EqualTo(1));
        // Either result will do: the fund has moved on to level 1, or its popup is still the
        // current panel.
        Assert.That(StarFundManager.Instance.FundLevel == 1 || UIManager.GetCurrentActiveUI() is UIPanel_StarFundPopup, Is.True);
    }

    /// <summary>
    /// Returns as soon as the second greeting has run its opening action, so the waits of the
    /// callers count from that moment.
    /// </summary>
    private void OpenSecond(string name)
    {
        opened.Clear();
        Greet(Row(HowOften.OnceARun, name: $"first {name}"), Row(HowOften.OnceARun, name: $"second {name}"));
        AutoPanelManager.CountAnew();
        AutoPanelManager.Instance.AutoShow_GetInHome();
        game.Run("wait 4; close");
        game.Until(() => opened.Count == 2);
    }

    private static void Greet(params Greeting[] rows) => AutoPanelManager.Instance.Greetings = rows;

    /// <summary>
    /// Without a name, the key gets the prefix "Test_" while the lists get the bare name of the
    /// kind, which keeps the expected texts short.
    /// </summary>
    private Greeting Row(HowOften howOften, GreetingTime time = GreetingTime.Arrival, string? name = null) =>
        new(
            name ?? $"Test_{howOften}",
            howOften,
            time,
            static () => true,
            () =>
            {
                opened.Add(name ?? $"{howOften}");
                UIManager.Instance!.OpenUIPanel("UIPanel_CoinInfo");
            },
            () => noticed.Add(name ?? $"{howOften}")
        );
}
