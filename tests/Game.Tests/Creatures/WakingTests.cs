using Zuvivi.Tests.Items;

namespace Zuvivi.Tests.Creatures;

/// <summary>Sleepers that are woken for gems.</summary>
public sealed class WakingTests : GameTest
{
    [TestCase(0, 59, 0)]
    [TestCase(1, 59, 1)]
    [TestCase(1, 119, 1)]
    [TestCase(3, 119, 4)]
    public void TheWakePriceDependsOnTheSleepTimeLeft(int sleepers, int secondsLeft, int price)
    {
        var home = OpenHome(sleepers);
        home.sleepAppointmentFinishTime = new TimeStamp(secondsLeft);
        Assert.That(home.GetSpeedUpCost(), Is.EqualTo(price));
    }

    [Test]
    public void PayingWakesAllElvesAtOnceAndTheyWorkMore()
    {
        var home = OpenHome(2);
        Currencies.Premium = 10;
        int price = home.GetSpeedUpCost();
        home.Event_SpeedUpClicked();
        home.Event_SpeedUpConfirmed();
        Assert.That(
            (home.Sleepers.Count, QVSaveLoad.LoadPlayerData()?.m_premium),
            Is.EqualTo((0, 10 - price)),
            "the payment is saved at once, with the elves awake"
        );
        Garden.Run(0.5f);
        Assert.That((home.Sleepers.Count, Monster.ActiveMonsters.Count, Currencies.Premium), Is.EqualTo((0, 2, 10 - price)));
        Assert.That(
            Monster.Monsters.Min(static elf => elf.m_workCapacityLeft),
            Is.GreaterThan(Monster.Monsters[0].MonsterDef!.WorkCapacity)
        );

        home.Event_SpeedUpConfirmed();
        Assert.That(Currencies.Premium, Is.EqualTo(10 - price), "nobody is left to be woken");
    }

    [Test]
    public void TheBarGoesWithTheLastSleeper()
    {
        var home = OpenHome(1);
        Garden.Run(0.1f);
        Assert.That(home.MeterObject.Exists(), Is.True);
        home.Wake_N_Sleepers(1, 0);
        Garden.Run(0.1f);
        Assert.That(home.MeterObject.Exists(), Is.False);
    }

    [Test]
    public void WokenElvesCanMergeWhileTheyWaitAtTheDoor()
    {
        var elves = OpenHome(3).Wake_N_Sleepers(3, 0);
        elves.ForEach(static elf => elf.TryEjectFromHome());
        elves[0].MatchPartners = [elves[1], elves[2]];
        elves[0].TryActivateMatch();
        Garden.Run(5);
        Assert.That(Monster.Monsters.Select(static elf => elf.GetTemplateName), Is.EqualTo(new[] { "Zuvivi_Grass_2_Root" }));
    }

    private static Component_MonsterHome OpenHome(int sleepers)
    {
        Camp.Open();
        var home = Camp.PutHouse();
        for (int i = 0; i < sleepers; i++)
            home.EnterHome(Camp.Put(Camp.Elf, i, 0), HomeEnterReasonID.Sleep, loadedFromSave: false);
        Garden.Run(0.1f);
        return home;
    }
}
