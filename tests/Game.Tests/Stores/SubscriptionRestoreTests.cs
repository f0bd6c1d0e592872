using Zuvivi.Tests.Cloud;
using static Zuvivi.Stores.PaymentCardListMgr.PaymentCardType;

namespace Zuvivi.Tests.Stores;

public sealed class SubscriptionRestoreTests : CloudGameTest
{
    private static PaymentCardListMgr Cards => PaymentCardListMgr.Instance;

    private static StarFundManager Fund => StarFundManager.Instance;

    [Test]
    public void ARunningCardAndTheFundsClaimsComeWithTheCloudCopy()
    {
        using (var home = Start("home"))
        {
            home.Run("finish 2");
            home.Until(() => Game.GameState == GameStateID.InLevel && !Game.IsChangingScenes);
            home.Run("wait 1; close; subscribe GemMonthly; fund-stars 20; wait 1");
            Cards.Collect(GemMonthly, "");
            Fund.TrySetLevel();
            Fund.TryGetAllRewards();
            home.Run("wait 1; close; wait 1; close");
            Play(home, 500);
            LinkCopyFolder(home);
            ServerManager.SendAutoSaveInfo();
            home.Close();
        }
        using var laptop = Start("laptop");
        RestoreFromCopyFolder(laptop);
        Assert.That((Cards.GetPaymentCardLeftDays(GemMonthly), Cards.CanShowPip(GemMonthly)), Is.EqualTo((30, false)));
        Assert.That(Fund.IsClaimed(Fund.CurrentConfigList[0], vip: false), Is.True);
    }
}
