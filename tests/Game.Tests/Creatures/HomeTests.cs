using Zuvivi.Tests.Items;

namespace Zuvivi.Tests.Creatures;

/// <summary>Sleep goes by the server's clock, whether anybody looks or not.</summary>
public sealed class HomeTests : GameTest
{
    private const int SleepSeconds = 120;

    [Test]
    public void ATiredElfWalksHomeSleepsAndWakesRested()
    {
        Camp.Open();
        var home = Camp.PutHouse();
        var house = home.m_drawnObject!;
        var elf = Camp.Put(Camp.Elf, 1, 1);
        Garden.Run(0.2f);
        elf.SetToIdle();
        elf.m_workCapacityLeft = 0;
        Camp.RunUntil(() => home.Sleepers.Contains(elf), 30, "it goes to bed");
        Assert.That((elf.Root.Active, elf.IsActive), Is.EqualTo((false, false)));
        Garden.Run(0.2f);
        Assert.That((home.currentSleeper, house.HasProgressMeter), Is.EqualTo((elf, true)));
        Clock.Advance(TimeSpan.FromSeconds(SleepSeconds));
        Garden.Run(0.2f);
        Assert.That((home.Sleepers.Count, elf.Root.Active, house.HasProgressMeter), Is.EqualTo((0, true, false)));
        Assert.That(elf.m_workCapacityLeft, Is.EqualTo(elf.MonsterDef!.WorkCapacity + 15), "young camps get the largest bonus");
    }

    [Test]
    public void AnElfClickedAtTheDoorStaysVisible()
    {
        Camp.Open();
        Camp.PutHouse();
        var elf = Camp.Put(Camp.Elf, 1, 1);
        Garden.Run(0.2f);
        elf.SetToIdle();
        elf.m_workCapacityLeft = 0;
        Camp.RunUntil(() => elf.BeingSubState_UseObjectState == BeingSubState_UseObjectStateID.StartUsingObject, 30, "it goes in");
        elf.Select();
        Garden.Run(1);
        Assert.That(elf.Object.LocalScale.X, Is.EqualTo(elf.m_restingScale.X).Within(0.01f));
    }

    [Test]
    public void TheTiredEffectShowsOnceAndEndsWhenTheElfHasRested()
    {
        Camp.Open();
        Camp.PutHouse();
        var elf = Camp.Put(Camp.Elf, 1, 1);
        Garden.Run(0.2f);
        int Effects() => elf.Root.GetAllBelow<ParticleSystem>(includeInactive: true).Count;
        int rested = Effects();
        elf.m_workCapacityLeft = 1;
        elf.TryUseAWorkCapacity();
        elf.TryUseAWorkCapacity();
        Assert.That(Effects(), Is.EqualTo(rested + 1));
        elf.RefreshWorkCapacity(0);
        Garden.Run(0.1f);
        Assert.That(Effects(), Is.EqualTo(rested));
    }

    [TestCase(0, 0, 3, 0)]
    [TestCase(10, 1, 2, 110)]
    [TestCase(SleepSeconds, 2, 1, 120)]
    [TestCase(SleepSeconds + 20, 2, 1, 100)]
    [TestCase(10_000, 3, 0, 0)]
    public void AfterAnAbsenceTheHomeIsAsIfItHadRunAllTheTime(int late, int woken, int asleep, int left)
    {
        Camp.Open();
        var home = Camp.PutHouse();
        var elves = Enumerable.Range(0, 3).Select(x => Camp.Put(Camp.Elf, x, 0)).ToList();
        Garden.Run(0.2f);
        foreach (var elf in elves)
            home.EnterHome(elf, HomeEnterReasonID.Sleep, loadedFromSave: false);
        Garden.Run(0.05f);
        home.sleepAppointmentFinishTime!.ResetTo(late == 0 ? 30 : -late);
        home.UnSuspended();
        Assert.That(
            (home.Sleepers.Count, home.Sleepers.Count > 0 && late > 0 ? home.sleepAppointmentFinishTime.SecondsLeft : 0),
            Is.EqualTo((asleep, left))
        );
        Garden.Run(3);
        Assert.That(elves.Count(elf => elf.Root.Active), Is.EqualTo(woken), "they come out one after the other");
    }

    [Test]
    public void AClockSetBackDoesNotLengthenASleep()
    {
        Camp.Open();
        var home = Camp.PutHouse();
        home.EnterHome(Camp.Put(Camp.Elf, 0, 0), HomeEnterReasonID.Sleep, loadedFromSave: false);
        Garden.Run(0.2f);
        Clock.ShiftWallClock(TimeSpan.FromDays(-2));
        Garden.Run(0.1f);
        Assert.That(home.sleepAppointmentFinishTime!.SecondsLeft, Is.EqualTo(SleepSeconds).Within(1));
    }

    [Test]
    public void RemovingAHouseReleasesItsOccupants()
    {
        Camp.Open();
        var home = Camp.PutHouse();
        var elves = Enumerable.Range(0, 4).Select(x => Camp.Put(Camp.Elf, x, 0)).ToList();
        Garden.Run(0.2f);
        foreach (var elf in elves)
            home.EnterHome(elf, elf == elves[3] ? HomeEnterReasonID.Relax : HomeEnterReasonID.Sleep, loadedFromSave: false);
        home.Wake_N_Sleepers(2, 0);
        home.m_drawnObject!.DestroyDrawnObject(DeathReasonID.Sold);
        Garden.Run(0.2f);
        Assert.That(elves.Select(elf => (elf.Root.Active, elf.HomeCurrentlyInside.Exists())), Has.All.EqualTo((true, false)));
    }

    [Test]
    public void AHouseOutOfAnOrbHasNoReservations()
    {
        Camp.Open();
        var home = Camp.PutHouse();
        home.EnterHome(Camp.Put(Camp.Elf, 0, 0), HomeEnterReasonID.Relax, loadedFromSave: false);
        var record = home.m_drawnObject!.GetSaveDataObject();
        home.m_drawnObject.DestroyDrawnObject(DeathReasonID.PurposeFulfilled);
        Garden.Run(0.2f);
        Assert.That(DrawnObject.LoadFromSave_Entity(record, droppedFromInstanceLoot: true), Is.Not.Null);
        Assert.That(Monster.LoadingRelaxerToHomeGuidMap, Is.Empty, "or the elf would be inside when the camp loads again");
    }

    [Test]
    public void SleepersSleepOnAfterARestart()
    {
        Camp.Open();
        var home = Camp.PutHouse();
        var elf = Camp.Put(Camp.Elf, 0, 0);
        Garden.Run(0.2f);
        home.EnterHome(elf, HomeEnterReasonID.Sleep, loadedFromSave: false);
        Garden.Run(0.2f);
        var houseRecord = home.GetSaveDataObject();
        var elfRecord = elf.GetMonsterSaveDataObject();
        home.Sleepers.Clear();
        (home.currentSleeper, home.sleepAppointmentFinishTime) = (null, null);

        home.InitFromSaveData(houseRecord);
        elf.InitMonsterFromSaveData(elfRecord);
        Assert.That(
            (home.Sleepers, home.currentSleeper, home.sleepAppointmentFinishTime!.SecondsLeft),
            Is.EqualTo((new[] { elf }, elf, SleepSeconds))
        );
    }

    [TestCase(2, 4, 8)]
    [TestCase(0, 1, 15)]
    [TestCase(9, 1, 4)]
    [TestCase(10, 1, 0)]
    public void YoungCampsGetMoreOutOfASleep(int power, int elves, int bonus)
    {
        Camp.Open();
        var home = Camp.PutHouse();
        for (int i = 0; i < elves; i++)
            Camp.Put(Camp.Elf, i, 0);
        Garden.Run(0.1f);
        DrawnObject.TotalZuviviPower = power;
        Assert.That(home.GetNewPlayerBonusEnergyForSingleZuvivi(), Is.EqualTo(bonus));
    }

    [Test]
    public void AFaultyItemIsSavedAsIfItWereNew()
    {
        Camp.Open();
        Camp.PutHouse().Sleepers.Add(null!);
        Session.Log.Expect("can't be saved as it is");
        var record = Game.CurrentLevel!.GetSaveDataObject()!;
        Assert.That(record.m_drawnObjectsData!.Select(item => item.m_templateName), Is.EqualTo(new[] { Camp.House }));
    }
}
