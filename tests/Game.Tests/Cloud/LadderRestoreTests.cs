using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Cloud;

public sealed class LadderRestoreTests : CloudGameTest
{
    private static readonly DateTime mossStart = new(2026, 4, 4, 0, 0, 0, DateTimeKind.Utc);

    private static ChallengeActiveManager Ladder => ChallengeActiveManager.Instance;

    private static ChallengeActiveRecorder Record => ChallengeActiveRecorder.Instance;

    [Test]
    public void ASecondComputerGetsTheFinishedLevelsOfTheLadder()
    {
        using (var home = Start("home"))
        {
            home.Run("finish 8; wait 2; close");
            OpenLadder(home);
            LinkCopyFolder(home);
            Ladder.SetActiveLevelDataCompletedOneTime(0, 1, Ladder.GetCurrentActiveLevelDatas());
            Record.SetLastEnterLevelIndex(2);
            Record.SetTicketNum(8);
            Play(home, 500);
            ServerManager.SendAutoSaveInfo();
            home.Close();
        }
        using var laptop = Start("laptop");
        RestoreFromCopyFolder(laptop);
        OpenLadder(laptop);
        Assert.That(
            (Record.GetTicketNum(), Record.GetLastEnterLevelIndex(), Ladder.GetCurrentActiveLevelFinishedCount()),
            Is.EqualTo((8, 2, 2))
        );
    }

    private static void OpenLadder(RunningGame game)
    {
        game.Run($"clock +{(int)(mossStart - TimeUtils.UtcNow).TotalHours + 2}h; wait 3; close");
        Ladder.UpdateStateOnLevelLoad();
        game.Until(static () => Ladder.IsPlayable);
    }
}
