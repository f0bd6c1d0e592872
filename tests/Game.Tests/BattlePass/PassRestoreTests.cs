using Microsoft.Data.Sqlite;
using Zuvivi.Tests.App;
using Zuvivi.Tests.Cloud;

namespace Zuvivi.Tests.BattlePass;

public sealed class PassRestoreTests : CloudGameTest
{
    private static BattlePassActivity Pass => BattlePassActivity.Instance;

    private static SeasonPuzzleMgr Puzzle => SeasonPuzzleMgr.Instance;

    private static (int Level, int Done, bool IsGold, int Waiting, float Storage, bool HasPiece, int Tickets) State =>
        (
            Pass.GetCurrentLevel(),
            Pass.TimesDoneSoFar,
            Pass.IsPayGoldPass,
            Pass.CanReceiveCount(),
            BuffImproveManager.Instance.GetBuffValue(BuffImproveID.Zuvivi_Storage_Capacity),
            Puzzle.GetTaskState(0),
            MysteryBoxMgr.Instance.GetTicketAmount()
        );

    [TestCase(false)]
    [TestCase(true)]
    public void ARestoreBringsBackPassPuzzleAndTickets(bool wasInAnEarlierMonth)
    {
        using var game = Start("home");
        UploadAMonthsPlay(game);
        Pass.InitFromSaveData(
            new SaveData_BattlePassActivity { monthly = Pass.MonthlyIndex, year = Pass.Year - (wasInAnEarlierMonth ? 1 : 0) }
        );
        Puzzle.ClearAll();
        BuffImproveManager.Instance.ClearAllBattlePassBuff();
        MysteryBoxMgr.Instance.SetTicketAmount(0);
        RewardItem.AddItemToSaveHomeRewardList(new RewardItem("Idol_Kattryx", 1, ""));

        var oldCamp = Game.CurrentLevel;
        ServerManager.RequestFirestoreData();
        game.Until(() => Game.CurrentLevel is { LoadComplete: true } camp && camp != oldCamp && ServerManager.IsCanSend());
        game.Run("wait 3");
        Assert.That(State, Is.EqualTo((4, 3, true, 7, 1f, true, 6)));
        Assert.That(
            (
                RewardItem.panelDelayBringHomeList.Count,
                DrawnObject.GetAllDrawnObjects().Count(static orb => orb.CustomLootBundle.TemplateLoot.Contains("Idol_Kattryx"))
            ),
            Is.EqualTo((0, 0)),
            "the replaced game's rewards don't follow"
        );
    }

    [Test]
    public void ATruncatedStoredPassIsKeptAsideAndRestoredFromTheCopy()
    {
        using (var game = Start("home"))
        {
            UploadAMonthsPlay(game);
            game.Close();
        }
        string broken;
        using (var database = new SqliteConnection($"Data Source={Path.Combine(Folder, "home", "tq_db.db")};Pooling=False"))
        {
            database.Open();
            using var cut = database.CreateCommand();
            cut.CommandText =
                "UPDATE storage SET data = substr(data, 1, length(data) / 2) WHERE file = 'BattlePassActivity' RETURNING data";
            broken = (string)cut.ExecuteScalar()!;
        }
        using var damaged = Start("home", waits: false);
        Session.Log.Expect("A saved record can't be read");
        damaged.StartUp().Run("wait 2; pass 1");
        Assert.That(ServerManager.IsCanSend(), Is.False, "the fresh pass doesn't replace the one in the copy");
        damaged.Click(Control(damaged.Panel<UIPanel_CommonPopupSmall>(), "Main"));
        TakeTheCopy(damaged);
        Assert.That(State, Is.EqualTo((4, 3, true, 7, 1f, true, 6)));
        Assert.That(File.ReadAllText(Path.Combine(UnreadableSaves.Folder, "BattlePassActivity.1")), Is.EqualTo(broken));
    }

    private static void UploadAMonthsPlay(RunningGame game)
    {
        game.Run("open D; wait 4; close; book-unlock; pass 4 3; gold-pass; box-tickets 6");
        Assert.That((Pass.ReceiveNormal(1) is not null, Puzzle.TryCollect(0)), Is.EqualTo((true, true)));
        Play(game, 500);
        ServerManager.SendAllServerInfo();
        game.Host.Frames(3);
    }
}
