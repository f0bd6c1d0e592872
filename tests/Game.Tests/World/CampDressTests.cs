using System.Globalization;
using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Worlds;

public sealed class CampDressTests : SavedGameTest
{
    private static string Tile => MapElementsManager.Instance.HomeTile("Tile_Green_Light");

    [TestCase("2027-01-05", "Tile_Snow_", "BG_Level_Home_Christmas")]
    [TestCase("2027-01-07", "Tile_Snow_", "BG_Level_Home_Winter")]
    [TestCase("2027-04-10", "Nodress_Tile_Green_", "BG_Level_Home_Spring")]
    [TestCase("2027-07-10", "Nodress_Tile_Green_", "BG_Level_Home_Ex_Root")]
    [TestCase("2027-10-31", "Tile_Autumn_", "BG_Level_Home_Halloween")]
    [TestCase("2027-11-20", "Tile_Autumn_", "BG_Level_Home_Autumn")]
    public void TheCampWearsTheSeason(string day, string meadow, string land)
    {
        using var game = new RunningGame(
            Folder,
            new ManualClock(DateTime.SpecifyKind(DateTime.Parse(day, CultureInfo.InvariantCulture).AddHours(12), DateTimeKind.Utc))
        ).StartUp();
        var dress = MapElementsManager.Instance;
        Assert.That(
            (dress.HomeTile("Tile_Green_Light"), dress.HomeTile("Tile_Green_Dark"), dress.MapElementsData.MapTemplate),
            Is.EqualTo((meadow + "Light", meadow + "Dark", land))
        );
        Assert.That(Board.Instance!.AllCells.Exists(cell => cell.Object.Name == meadow + "Light"));
        Assert.That(InLevel_UIEventHandler.Instance!.HomeAreaDecoration!.Find(land), Is.Not.Null);
    }

    [Test]
    public void ANewCampIsGreenAlsoInWinterUntilTheNightAfterItsFirstLessons()
    {
        using var game = new RunningGame(Folder, new ManualClock(new DateTime(2027, 1, 7, 12, 0, 0, DateTimeKind.Utc))).StartUp(
            withLessons: true
        );
        Assert.That(Tile, Does.EndWith("Tile_Green_Light"));
        game.Run("lessons end; wait 1");
        using var evening = game.Restart(TimeSpan.FromHours(3));
        Assert.That(Tile, Does.EndWith("Tile_Green_Light"));
        using var morning = evening.Restart(TimeSpan.FromHours(18));
        Assert.That(Tile, Is.EqualTo("Tile_Snow_Light"));
    }

    [Test]
    public void TheSeasonOfAConfirmedDateComesAtOnceAndTheGardenStaysAsItWas()
    {
        using var winter = new RunningGame(Folder, new ManualClock(new DateTime(2027, 1, 7, 12, 0, 0, DateTimeKind.Utc))).StartUp();
        using var summer = winter.Restart(TimeSpan.FromDays(180));
        Assert.That(Tile, Is.EqualTo("Tile_Snow_Light"));
        summer.Run("place MonsterHouse_1");
        summer.ConfirmDate();
        summer.Until(static () => Board.Instance?.AllCells.Exists(static cell => cell.Object.Name == "Nodress_Tile_Green_Light") == true);
        summer.WaitForLevel();
        Assert.That(InLevel_UIEventHandler.Instance!.HomeAreaDecoration!.Find("BG_Level_Home_Ex_Root"), Is.Not.Null);
        Assert.That(DrawnObject.GetDefObject("MonsterHouse_1"), Has.Count.EqualTo(1));
    }
}
