using Zuvivi.Tests.Hud;

namespace Zuvivi.Tests.Events;

/// <summary>Where rewards arrive that are granted in or for an event's level.</summary>
public sealed class EventGrantTests() : EventTypeTest("Bees", "2027-01-26 10:00:00Z")
{
    private const string ForHome = "Mushroom_3";
    private const string ForHere = "Mushroom_4";
    private const string ForEvent = "Mushroom_5";
    private const string ForBoth = "Mushroom_2";

    private static (int, int, int, int) Arrived => (InOrbs(ForHome), InOrbs(ForHere), InOrbs(ForEvent), InOrbs(ForBoth));

    [Test]
    public void GrantsArriveOnceWhereTheyBelong([Values] bool withRewardBall, [Values(0, 10)] int secondsUntilCrash)
    {
        Game.UseRewardContainer = withRewardBall;
        GrantPack(ForEvent, BundleItem.RewardTargetType.Event);
        Enter();
        Currencies.SetCurrencyAmount(CurrencyID.Emblems, 0, false, "test");
        int gems = Currencies.Premium;
        QVCurrencyManager.AdjustCurrency(QVCurrencyManager.QVCurrencyId.EventCurrency, 7);
        game.Run($"grant gems,5,gold,20,{ForHome},2; grant-here {ForHere},3; close");
        GrantPack(ForEvent, BundleItem.RewardTargetType.Event);
        GrantPack(ForBoth, BundleItem.RewardTargetType.GardenAndEvent);
        if (secondsUntilCrash > 0)
        {
            game.Run($"wait {secondsUntilCrash}");
            Assert.That(Arrived, Is.EqualTo((0, 3, 2, 1)), "in the event");
        }

        game = game.Restart(kill: true);
        AutoPanelManager.Instance.IsSilenced = true;
        game.Run("wait 10; close");
        Assert.That(Arrived, Is.EqualTo((2, 0, 0, 1)), "at home");
        Assert.That(
            (
                Currencies.Premium - gems,
                Currencies.Emblems,
                QVCurrencyManager.GetCurrencyValue(QVCurrencyManager.QVCurrencyId.EventCurrency)
            ),
            Is.EqualTo((5, 20, 7))
        );
        Enter();
        game.Run("wait 10; close");
        Assert.That(Arrived, Is.EqualTo((0, 3, 2, 1)), "in the event again");
        game.Click(CommonUISystem.ExitEventButton);
        game.UntilHome();
        game.Run("wait 10");
        Assert.That(Arrived, Is.EqualTo((2, 0, 0, 1)), "at home again");
    }

    private static void GrantPack(string item, BundleItem.RewardTargetType target) =>
        GameRewardHelper.GrantPack(
            [
                new BundleItem
                {
                    BundleItemID = item,
                    Amount = 1,
                    RewardTarget = target,
                },
            ],
            GameRewardHelper.Tip_Store,
            "test"
        );
}
