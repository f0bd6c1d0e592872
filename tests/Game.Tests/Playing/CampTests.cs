using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Playing;

/// <summary>The first camp as a game: who plays sensibly gets on.</summary>
public sealed class CampTests
{
    private string folder = "";

    [SetUp]
    public void MakeFolder() => folder = Directory.CreateTempSubdirectory("zuvivi").FullName;

    [TearDown]
    public void DeleteFolder() => Directory.Delete(folder, recursive: true);

    [Test]
    public void TheFirstMinutesOpenTheFirstAreas()
    {
        using var game = new RunningGame(folder).StartUp();
        var player = new SensiblePlayer();
        player.Play(12 * 60, () => player.Opened.ContainsKey(FogGroupID.C));
        Assert.That(player.Opened.Keys, Is.SupersetOf(new[] { FogGroupID.A0, FogGroupID.A, FogGroupID.B, FogGroupID.C }), string.Join('\n', player.Diary));
    }
}
