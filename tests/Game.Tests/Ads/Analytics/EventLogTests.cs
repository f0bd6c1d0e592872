/*
 * Runs the game, or the publisher services alone, and checks the event log they leave behind. The
 * first two tests play through real game flow and look for expected lines; the last feeds wire
 * text straight into PublisherServices. The log is read from the test's folder only after the game
 * or the services have been closed.
 */
using Zuvivi.Publisher;
using Zuvivi.Tests.App;
using Zuvivi.Tests.Hud;
using Zuvivi.Tests.Playing;

namespace Zuvivi.Tests.Ads;

public sealed class EventLogTests : SavedGameTest
{
    [Test]
    public void TheFirstMinutesSendTheirEventsWithoutPersonalData()
    {
        var (lines, faults) = PlayedEvents.Play(Folder, 3);
        Assert.That(faults, Is.Empty);
        // The space at the end matters: without it the firstLoginGame_today line would match too
        // and there would be two.
        Assert.That(lines, Has.One.StartsWith("event firstLoginGame "));
        Assert.That(lines, Has.One.StartsWith("event firstLoginGame_today "));
        Assert.That(
            lines,
            Has.One.Match(
                @"^event login_completed payMade=0 payUsd=0 lookAd=0 d_powers=\d+ total_stars=0 total_gems=\d+ home_healland=[1-9]\d* unlock_levels=1 cur_scene=Level_Home history"
            )
        );
        Assert.That(lines, Has.One.Match("^attributes d_powers=.* language=en all_paytimes=0 all_payment=0$"));
    }

    [Test]
    public void ALevelFromTheMapToTheTakeHomeMenuSendsItsEvents()
    {
        using (var game = new RunningGame(Folder))
        {
            // The logging services are put in before StartUp, so that events from the start
            // onwards reach events.log.
            NorvikSdk.Use(OwnServices.Open(logsEvents: true));
            game.StartUp().Run("finish 6; wait 2");
            UIManager.Instance!.CloseAllUI(false, false);
            game.Begin(7);
            game.Win();
            // An item with a cost is picked because the list below expects an econ_spend event.
            game.Click(
                game.Panel<Component_BringHomeMenu>()
                    .UI_MenuItems.First(static item => item is { m_victoryChestCollected: false, Entry.Cost: > 0 })
                    .Object
            );
            game.ClickIn<Component_BringHomeMenu>("Button - Bring Home Done");
            game.UntilHome();
            game.Close();
        }
        string log = File.ReadAllText(Path.Combine(Folder, "events.log"));
        string[] events =
        [
            "level_start level_index=7",
            "start type=newg",
            "endgame type=camp",
            "endgame type=success",
            "level_end level_index=7",
            "level_reward",
            "econ_spend",
            "level_end_reward",
            "reward_chests chest_type=victory step=received",
        ];
        // Only presence is checked, not order. The space after each entry keeps level_index=7 from
        // matching 70, and the whole log is shown on failure.
        Assert.That(events.Where(sent => !log.Contains($"event {sent} ", StringComparison.Ordinal)), Is.Empty, log);
    }

    [Test]
    public void OnlyDevelopmentBuildsLogEventsAndNeverPersonalValues([Values] bool isDevelopment)
    {
        using (
            var services = new PublisherServices(
                new ServiceSetup
                {
                    Folder = Folder,
                    Frame = () => 0,
                    IsDevelopment = isDevelopment,
                }
            )
        )
        {
            // Wire text is key,value pairs with a comma after each. Of these three only
            // total_gems=5 may reach the log.
            services.Call("trackEvent", "profile", "name,SECRET,guid,SECRET,total_gems,5,");
            services.Call(
                "trackEvent",
                "verify",
                "local_fbId,SECRET,server_googelId,SECRET,local_GoogleId,SECRET,server_facebookId,SECRET,roleId,SECRET,friendUID,SECRET,"
            );
            services.Call("setUserProperty", "g_guid", "SECRET");
            services.Call("saveUserAttribute", """{"guid":"SECRET"}""");
        }
        // The services are disposed by now. Outside development the file itself must be missing,
        // not just empty.
        string log = Path.Combine(Folder, "events.log");
        if (isDevelopment)
            Assert.That(File.ReadAllText(log), Does.Contain("event profile total_gems=5").And.Not.Contain("SECRET"));
        else
            Assert.That(log, Does.Not.Exist);
    }
}
