using Zuvivi.Tests.App;
using Zuvivi.Tests.Events;
using Zuvivi.Tests.Hud;

namespace Zuvivi.Tests.Cloud;

public sealed class EventRestoreTests : CloudGameTest
{
    private const string Marker = "Mushroom_5";

    private static Goal Harvests => Game.CurrentLevel!.Data!.AllGoalsIDMap["C1"]!;

    private static int Markers => DrawnObject.GetDefObject(Marker)?.Count(static item => item.Exists() && !item.IsIcon) ?? 0;

    [Test]
    public void ASecondComputerGetsBothTwinLevelsButNotThoseOfAnEarlierRun([Values] bool isNextRun)
    {
        using (var home = Start("home"))
        {
            Play(home, 500);
            LinkCopyFolder(home);
            home.Run($"wait 5; close; event Mirror; wait 2; close; place {Marker} 2; event-score 50; event-unfog; wait 30; close");
            CrossPortal(home);
            home.Run($"place {Marker}; wait 1; close");
            Harvests.SetSatisfactionCount(9);
            home.Click(CommonUISystem.ExitEventButton);
            home.UntilHome();
            if (isNextRun)
            {
                EventRecorder.SetEndTime("Mirror", TimeUtils.UtcNow.AddDays(-28));
                KXEventManager.HandleUserData("Mirror");
            }
            home.Run("wait 8; close");
            Play(home, 1);
            ServerManager.SendAutoSaveInfo();
            home.Close();
        }
        using var laptop = Start("laptop");
        RestoreFromCopyFolder(laptop);
        laptop.Run("wait 5; close; event Mirror; wait 2; close");
        Assert.That((EventRecorder.GetScore("Mirror"), Markers, Harvests.TimesDoneSoFar), Is.EqualTo(isNextRun ? (0, 0, 0) : (50, 2, 9)));
        laptop.Run("event-unfog; wait 30; close");
        CrossPortal(laptop);
        Assert.That(Markers, Is.EqualTo(isNextRun ? 0 : 1));
    }

    [Test]
    public void AnEventsLevelIsThereAfterAKillRightAfterTheRestore()
    {
        using (var game = Start("home"))
        {
            Play(game, 500);
            game.Run($"wait 5; close; event Mirror; wait 2; close; place {Marker} 2; wait 1; close");
            game.Click(CommonUISystem.ExitEventButton);
            game.UntilHome();
            game.Run("wait 8; close");
            Play(game, 1);
            ServerManager.RequestFirestoreData();
            game.Until(static () => QVSaveLoad.IsHeld(SavingHold.Reloading));
        }
        using var next = Start("home");
        next.Run("wait 5; close; event Mirror; wait 2; close");
        Assert.That(Markers, Is.EqualTo(2));
    }

    [Test]
    public void RewardsThatWaitForHomeMoveToASecondComputer()
    {
        using (var home = Start("home"))
        {
            Play(home, 500);
            LinkCopyFolder(home);
            home.Run("wait 5; close; event Mirror; wait 2; close");
            GameRewardHelper.DropAtHome(["Idol_Kattryx"], GameRewardHelper.Tip_Event);
            new RewardItem(Marker, 1, "event").Receive();
            ServerManager.SendAutoSaveInfo();
            home.Close();
        }
        using var laptop = Start("laptop");
        RestoreFromCopyFolder(laptop);
        laptop.Run("wait 8; close");
        var loot = DrawnObject
            .GetAllDrawnObjects()
            .SelectMany(static orb =>
                orb.CustomLootBundle.InstanceLoot.Select(static item => item.m_templateName).Concat(orb.CustomLootBundle.TemplateLoot)
            );
        Assert.That(loot.Where(static name => name is "Idol_Kattryx" or Marker), Is.EquivalentTo(new[] { "Idol_Kattryx", Marker }));
    }

    private static void CrossPortal(RunningGame game)
    {
        TwinEventManager.Instance.OnClickTwinEventBtn();
        game.Until(static () => TwinEventManager.Instance.IsInSubLevel);
        game.UntilInEvent();
    }
}
