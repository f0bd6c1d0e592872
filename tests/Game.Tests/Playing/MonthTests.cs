using System.Collections;
using System.IO.Compression;
using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Playing;

/// <summary>Short pieces of the month that the benchmark "play month" plays whole.</summary>
public sealed class MonthTests : SavedGameTest
{
    private static readonly DateTime monday = new(2027, 3, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly List<string> diary = [];

    [Test]
    public void TheFirstVisitOpensTheDailyFeaturesAndItsCampMovesToAnotherComputer()
    {
        var month = new Month(Folder, monday, 1, diary.Add);
        var news = new List<(double At, string Button)>();
        month.PlayVisit(1, 0, player =>
        {
            UI_TutorManager.Instance.UI_TutorLayer_.StartRoutine(WatchForNewButtons(news));
            player.PayVisit();
        });
        Assert.That(news.Zip(news.Skip(1)).Where(static pair => pair.Second.At - pair.First.At < 175), Is.Empty, () =>
            string.Join('\n', news)
        );
        month.MoveToAnotherComputer(Path.Combine(Folder, "move"));
        Assert.That(month.Faults, Is.Empty, () => string.Join('\n', diary));
        Assert.That(
            month.Doors.Keys,
            Is.SupersetOf(["area E", "won Level_1_2", "panel DailyTask", "panel BattlePass_Weekly", "panel UberShop", "panel EmailPanel"])
        );
    }

    /// <summary>The fixture is forty minutes of play, saved on 26 December 2026 by commit 93e1f8c. It is never made anew.</summary>
    [Test]
    public void ASaveOfTheFirstCampOpensAndPlaysOn()
    {
        var month = ContinueFirstCamp();
        (int Power, int Elves, int Coins) found = default;
        month.PlayVisit(1, 1, player =>
        {
            found = (DrawnObject.TotalZuviviPower, Monster.NumMonsters, Currencies.Emblems);
            player.PayVisit();
        });
        month.PlayVisit(1, 2, static player => player.Greet());
        Assert.That(month.Faults, Is.Empty, () => string.Join('\n', diary));
        Assert.That(found, Is.EqualTo((43, 8, 299)));
        Assert.That(month.Doors.Keys, Is.SupersetOf(["won Level_1_1", "panel UberShop"]));
    }

    /// <summary>The first choice chest lies in an area that a month of play doesn't reach.</summary>
    [Test]
    public void ThePlayerFillsAndBuysAChoiceChestWithSavedVouchers()
    {
        var month = ContinueFirstCamp();
        for (int day = 1; day < 16; day++)
            month.PlayVisit(day, 1, static _ => { });
        month.PlayVisit(16, 1, static player =>
        {
            new CommandScript("place Time_Choice_Chest_1", static _ => { }).Start();
            player.Greet();
        });
        Assert.That(month.Faults, Is.Empty, () => string.Join('\n', diary));
        Assert.That(month.Doors.Keys, Has.Member("bought choice chest"), () => string.Join('\n', diary));
    }

    /// <summary>Notes when each button first shows at home, from the first homecoming on.</summary>
    private static IEnumerator WatchForNewButtons(List<(double At, string Button)> news)
    {
        var seen = new HashSet<string>();
        while (true)
        {
            yield return Wait.UnscaledSeconds(1);
            if (!Game.InHomeCampArea || Game.GameState != GameStateID.InLevel || CommonUISystem.Instance?.mainPanel.OrNone() is not { } hud)
                continue;
            bool isHomeFromFirstLevel = LevelDataManager.LevelData["Level_1_1"] is { EverCompleted: true };
            foreach (var button in hud.Object.GetAllBelow<Button>().Select(static button => button.Object))
                if (button.Parent!.Get<Grid>() is not null && button.ActiveInHierarchy && seen.Add(button.Name) && isHomeFromFirstLevel)
                    news.Add((Session.Clock.UnscaledTime, button.Name));
        }
    }

    private Month ContinueFirstCamp()
    {
        using (var fixture = typeof(MonthTests).Assembly.GetManifestResourceStream("FirstCampSave.zip")!)
            ZipFile.ExtractToDirectory(fixture, Folder);
        return new Month(Folder, new DateTime(2026, 12, 27, 0, 0, 0, DateTimeKind.Utc), 1, diary.Add) { IsResumed = true };
    }
}
