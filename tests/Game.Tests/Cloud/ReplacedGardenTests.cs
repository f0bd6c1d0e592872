using static Zuvivi.Stores.PaymentCardListMgr.PaymentCardType;

namespace Zuvivi.Tests.Cloud;

/// <summary>After a takeover the player has what the copy says, and nothing of the garden that was replaced.</summary>
public sealed class ReplacedGardenTests : CloudGameTest
{
    private const int Hour = 3600;

    private static double EnergyHours => Math.Round(InfiniteEnergySystem.GetRemainTime().TotalHours);

    private static double ElvesHours => Math.Round(ElfInfinityEnergy.Instance.GetInfinityTimeLeft().TotalHours);

    [TestCase(0, false)]
    [TestCase(1, false)]
    [TestCase(2, false)]
    [TestCase(2, true)]
    public void WhatWasPaidForComesFromTheCopyAlone(int age, bool isKilled)
    {
        using (var home = Start("home"))
        {
            Play(home, 500);
            InfiniteEnergySystem.AddInfiniteEnergyOneTime(2 * Hour);
            LinkCopyFolder(home);
            home.Close();
        }
        CopiedFile.Change(Copies, copy => OldCopy.Age(copy, age));
        using (var laptop = Start("laptop"))
        {
            // An older version noted the end, and kept it in the services' store before that.
            MyEasySave.Save("SaveKey_InfinteEnergy_EndDate", TimeUtils.UtcNow.AddHours(50).Ticks);
            MMUtils.SetLong("ElfInfinityDate", TimeUtils.UtcNow.AddHours(50).Ticks);
            PaymentCardListMgr.Instance.ActiveCard(GemMonthly);
            MMUtils.SetBool("PC_IsBuy_lt_card_1", true);
            Preferences.SetInt("GiftsToday", 3);
            PurchaseHistoryManager.IncPurchaseCount("Bought");
            CumulativePaymentManager.Instance.ParseSaveData("2026-12-07 00:00:00Z|0001-01-01 00:00:00Z|True|False|30|True|");
            laptop.Run("wait 1; close");
            if (isKilled)
            {
                ClickCopyFolder(laptop);
                laptop.Click(Control(laptop.Panel<Component_ModalDialog2ButtonPlain>(), "Main"));
                laptop.Until(static () => QVSaveLoad.IsHeld(SavingHold.Reloading));
            }
            else
            {
                RestoreFromCopyFolder(laptop);
                Check();
            }
        }
        using var again = Start("laptop");
        Check();

        static void Check() =>
            Assert.That(
                (
                    EnergyHours,
                    ElvesHours,
                    PaymentCardListMgr.Instance.PaymentCardIsBuy(GemMonthly),
                    MyEasySave.HasKey("PC_IsBuy_lt_card_1"),
                    Preferences.Has("GiftsToday"),
                    PurchaseHistoryManager.GetPurchaseCount("Bought"),
                    CumulativePaymentManager.Instance.currentScore
                ),
                Is.EqualTo((2d, 0d, false, false, false, 0, 0))
            );
    }

    [Test]
    public void AGardenWithoutAnyPointsIsTakenOverWhole()
    {
        string untouched;
        using (var home = Start("home"))
        {
            LinkCopyFolder(home);
            untouched = Progress();
            home.Close();
        }
        using var laptop = Start("laptop");
        laptop.Run("finish 5; wait 3; close");
        Play(laptop, 900);
        UserDayAction.DayUserDatas[UserDayAction.GetTodayID()] = new() { purchaseMade = 1 };
        RestoreFromCopyFolder(laptop);
        Assert.That((Progress(), UserDayAction.DayUserDatas.Count), Is.EqualTo((untouched, 0)));
    }

    [Test]
    public void AYoungGardenSeesNoEventThatWasOpenToTheReplacedOne()
    {
        var duringAnEvent = new ManualClock(new DateTime(2027, 2, 2, 12, 0, 0, DateTimeKind.Utc));
        using (var home = Start("home", clock: duringAnEvent))
        {
            Play(home, 500);
            LinkCopyFolder(home);
            home.Close();
        }
        using var laptop = Start("laptop", clock: duringAnEvent);
        laptop.Run("finish 5; wait 3; close; place Zuvivi_Pegasus_4_Root 2; wait 8; close");
        Assert.That(KXEventManager.IsRunning());
        RestoreFromCopyFolder(laptop);
        laptop.Run("wait 5; close");
        Assert.That(KXEventManager.GetAllEventName(), Is.Empty);
    }
}
