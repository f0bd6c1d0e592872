using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Ads;

public sealed class PurchaseDocumentTests : SavedGameTest
{
    [Test]
    public void APurchaseUpdatesItsDayInTheCloudAndComesBackForARestore()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Until(ServerManager.IsCanSend);
        game.Host.Frames(60);
        InnerMetrics.TotalPurchasePrice = 4.5f;
        UserDayAction.OnPurchaseSuccess(new() { BillingID = "12" }, 4.5f);
        var document = User_Property.Instance;
        document.Request();
        game.Until(() => document.is_SyncData);
        Assert.That(
            document.ToJson(),
            Does.Contain(
                """{"times":1,"money":"4.5","purchase":["12"]},"calc_pay_money":4.5,"total_pay_money":"4.5","last_pay_time":"2026-03-02 """
            )
        );
        Assert.That(document.GetRestoredRecord()!.dayActions.Single().DayID, Is.EqualTo(UserDayAction.GetTodayID()));
    }
}
