namespace Zuvivi.Tests.Player;

/// <summary>Gaining, spending, and the energy that comes with time.</summary>
public class CurrencyTests : GameTest
{
    [SetUp]
    public void OpenPurse()
    {
        Globals.Init();
        Currencies.Init();
    }

    private static void Have(CurrencyID currency, int amount, int cap)
    {
        Currencies.SetBaseCurrencyCaps(currency, cap);
        Currencies.SetCurrencyAmount(currency, amount, true, "");
    }

    [TestCase(CurrencyID.Emblems, 95, 10, 100, 5)]
    [TestCase(CurrencyID.Emblems, 100, 10, 100, 10)]
    [TestCase(CurrencyID.Emblems, 95, -200, 0, 0)]
    [TestCase(CurrencyID.Premium, 95, 10, 105, 0, TestName = "gems make their own room")]
    [TestCase(CurrencyID.Energy, 95, 10, 100, 0, TestName = "energy that doesn't fit is lost")]
    [TestCase(CurrencyID.NONE, 0, 5, 0, 5)]
    public void Gaining(CurrencyID currency, int amount, int gain, int expected, int overflow)
    {
        // Energy can't be set above 15, but gained.
        Have(currency, currency == CurrencyID.Energy ? 0 : amount, 100);
        if (currency == CurrencyID.Energy)
            Currencies.UpdateCurrencyAmount(currency, amount, "");
        Assert.That(
            (Currencies.UpdateCurrencyAmount(currency, gain, ""), Currencies.GetCurrencyAmount(currency)),
            Is.EqualTo((overflow, expected))
        );
        Assert.That(
            Currencies.GetBaseCurrencyCaps(currency),
            Is.EqualTo(
                currency switch
                {
                    CurrencyID.NONE => -1,
                    CurrencyID.Premium => 105,
                    _ => 100,
                }
            )
        );
    }

    [TestCase(40, 20, ExpectedResult = 15)]
    [TestCase(12, 10, ExpectedResult = 12)]
    [TestCase(7, 10, ExpectedResult = 7)]
    public int EnergySetBeyondItsCap(int amount, int cap)
    {
        Have(CurrencyID.Energy, amount, cap);
        return Currencies.Energy;
    }

    [Test]
    public void RewardsIgnoreTheStorageCap()
    {
        Have(CurrencyID.Emblems, 95, 100);
        Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(CurrencyID.Emblems, 50, "mail");
        Assert.That((Currencies.Emblems, Currencies.UpdateCurrencyAmount(CurrencyID.Emblems, 3, "")), Is.EqualTo((145, 3)));
    }

    [Test]
    public void ACapNeverFallsBelowItsStartingValue()
    {
        int least = Globals.CurrencyBaseStorageAmounts[CurrencyID.Emblems];
        Have(CurrencyID.Emblems, least + 200, least + 300);
        Session.Log.Expect("Trying to reduce currency cap below the base starting value: Emblems");
        Currencies.UpdateCurrencyCap(CurrencyID.Emblems, -500, true);
        Assert.That((Currencies.GetCurrencyCaps(CurrencyID.Emblems), Currencies.Emblems), Is.EqualTo((least, least)));
    }

    [TestCase(900, 900)]
    [TestCase(1900, 1800)]
    [TestCase(2500, 2300)]
    public void ALostStorageTakesOnlyWhatItHeld(int coins, int left)
    {
        int least = Globals.CurrencyBaseStorageAmounts[CurrencyID.Emblems];
        BuffImproveManager.Instance.AddBuff(new BuffImproveInfo(BuffImproveID.Zuvivi_Storage_Capacity, 100, BuffTimeTypeID.TimeEnd, 3600));
        BuffImproveManager.Instance.UpdateSceneBuffTimeOut();
        Have(CurrencyID.Emblems, (2 * least) + coins, least + 1000);
        Currencies.UpdateCurrencyCap(CurrencyID.Emblems, -100, true);
        Assert.That(
            (Currencies.GetCurrencyCaps(CurrencyID.Emblems), Currencies.Emblems),
            Is.EqualTo(((2 * least) + 1800, (2 * least) + left))
        );
    }

    [Test]
    public void GemsCantBeSpentWherePurchasesAreOff()
    {
        Have(CurrencyID.Premium, 50, 50);
        Assert.That(Currencies.CanAfford(CurrencyID.Premium, 10), Is.True);
        Game.NoPurchaseModeOn = true;
        Assert.That(
            (Currencies.CanAfford(CurrencyID.Premium, 10), Currencies.CanAffordOrTip(CurrencyID.Premium, 10)),
            Is.EqualTo((false, false))
        );
    }

    [TestCase(-650, 3, 250, TestName = "while away")]
    [TestCase(20, 0, 20, TestName = "not yet")]
    [TestCase(0, 1, 300, TestName = "just now")]
    [TestCase(1_000_000, 0, 300, TestName = "the clock went wrong")]
    public void EnergyRegeneratesOverTime(int secondsToAppointment, int expected, int secondsToNext)
    {
        Every(300);
        Have(CurrencyID.Energy, 0, 10);
        Currencies.s_nextEnergyTime = new TimeStamp(secondsToAppointment);
        Currencies.UpdateEnergyFromAppointment();
        Assert.That((Currencies.Energy, Currencies.s_nextEnergyTime.SecondsLeft), Is.EqualTo((expected, secondsToNext)));
    }

    [Test]
    public void TimeUntilEnergyIsFull()
    {
        Every(300);
        Have(CurrencyID.Energy, 7, 10);
        Currencies.s_nextEnergyTime = new TimeStamp(120);
        Assert.That(Currencies.GetEnergyToFullTime(), Is.EqualTo(720));
        Assert.That(Currencies.CostToRefillEnergy, Is.EqualTo(3 * Currencies.k_energyCostInPremium));
        Currencies.FillEnergy(false);
        Assert.That((Currencies.GetEnergyToFullTime(), Currencies.CostToRefillEnergy), Is.EqualTo((0, 0)));
    }

    [Test]
    public void ANewStartCostsNoEnergy()
    {
        Have(CurrencyID.Energy, 0, 100);
        Currencies.UpdateCurrencyAmount(CurrencyID.Energy, 60, "");
        Currencies.SetBaseCurrencyCaps(CurrencyID.Energy, 10);
        var record = new SaveData_PlayerData(SaveData_PlayerData.GetSaveDataObject().Export());
        Currencies.Init();
        Currencies.Restore(record);
        Assert.That(
            (Currencies.Energy, Currencies.GetCurrencyCaps(CurrencyID.Energy), Currencies.currentShowCountDict[CurrencyID.Energy]),
            Is.EqualTo((60, 10, 60))
        );
    }

    private static void Every(int seconds) =>
        typeof(Tuning).GetProperty(nameof(Tuning.k_energyEveryNSeconds))!.SetValue(Tuning.Current, seconds);
}
