namespace Zuvivi.Tests.Loot;

public sealed class WindTests : RewardGameTest
{
    private static List<string> Carried =>
        [
            .. DrawnObject
                .GetAllDrawnObjects()
                .Where(item => item.Object.Get<Component_WindCarried>() is not null)
                .Select(item => item.GetTemplateName)
                .Where(static name => !name.StartsWith("FlyAD", StringComparison.Ordinal)),
        ];

    [TestCase(3, 22, "Dreamflower_2")]
    [TestCase(12, 24, "Green_Tree_2")]
    [TestCase(2, 1, "")]
    public void AtHomeTheWindWaitsForTheThirdAreaAndCarriesTheSeedOfTheSeason(int month, int day, string seed)
    {
        var now = game.Host.Clock.UtcNow;
        game = game.Restart(new DateTime(now.Year + 1, month, day, 12, 0, 0, DateTimeKind.Utc) - now);
        game.ConfirmDate();
        // A long absence is greeted by a dialog, which pauses the wind.
        Seconds(2);
        UIManager.Instance!.CycleAll(isUseTween: false);
        Seconds(5);
        Assert.That(Carried, Is.Empty);
        GoalManager.FogGoals![FogGroupID.C]!.isFull = true;
        game.Until(() => Carried.Count > 0);
        Assert.That(WindLoot.GetGardenFlyLootName(), Is.EqualTo(seed));
        Assert.That(Carried, seed.Length > 0 ? Is.All.EqualTo(seed) : Has.None.EqualTo("Green_Tree_2"));
        game.Host.Clock.Advance(new DateTime(now.Year + 2, 6, 22, 12, 0, 0, DateTimeKind.Utc) - game.Host.Clock.UtcNow);
        Assert.That(WindLoot.GetGardenFlyLootName(), Is.EqualTo("FairyFlower_2"));
    }

    [Test]
    public void ALanternThatIsLetGoBesideTheLandDriftsOn()
    {
        var lantern = DrawnObject.Create("Life_Orb_1_Root")!;
        lantern.Object.Add<Component_WindCarried>().Init(1);
        Seconds(0.2f);
        lantern.Select();
        lantern.StartingDrag();
        lantern.SetRootPosition(-20, 15);
        lantern.PlayerDroppedFromDrag();
        lantern.LetGo();
        Seconds(2);
        Assert.That((lantern.Idle, lantern.X > -19), Is.EqualTo((true, true)));
    }

    [Test]
    public void ADriftingLanternIsSavedAndStopsOnlyOnceItIsPutOnACell()
    {
        var lantern = DrawnObject.Create("Life_Orb_1_Root")!;
        lantern.Object.Add<Component_WindCarried>().Init(1);
        Seconds(1);
        Assert.That(lantern.ShouldSave(), Is.False);

        Globals.SwoopDropToFreeMetaCell(lantern);
        Seconds(3);
        float x = lantern.X;
        Seconds(1);
        Assert.That((lantern.ShouldSave(), lantern.X), Is.EqualTo((true, x)));
    }
}
