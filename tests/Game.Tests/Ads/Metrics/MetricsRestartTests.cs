using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Ads;

public sealed class MetricsRestartTests : SavedGameTest
{
    [Test]
    public void MetricsAndPurchasesByDaySurviveARestart()
    {
        using var game = new RunningGame(Folder).StartUp();
        ulong firstSession = InnerMetrics.FirstSession;
        InnerMetrics.GemsSpent = 25;
        UserDayAction.OnPurchaseSuccess(new() { BillingID = "12" }, 4.5f);
        UserDayAction.OnPlayAd(1);
        UserDayAction.OnPlayAd(2);
        Assert.That((UserDayAction.last_5d_payment, UserDayAction.last_appopen_ad_num), Is.EqualTo((0f, 1)));

        using var later = game.Restart(TimeSpan.FromDays(7.5));
        Assert.That(
            (InnerMetrics.FirstSession.GetTime(), InnerMetrics.GemsSpent, InnerMetrics.eventSentDay7),
            Is.EqualTo((firstSession, 25, true))
        );
        Assert.That(
            (UserDayAction.history_payment, UserDayAction.last_pay_days, UserDayAction.last_appopen_ad_num),
            Is.EqualTo((4.5f, 7, 0))
        );
    }
}
