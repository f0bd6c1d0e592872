using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Worlds;

public sealed class SeaTests : SavedGameTest
{
    [TestCase("close")]
    [TestCase("level Level_1_3; wait 1; close")]
    public void TheSeaFillsTheFarthestViewOnAWideScreen(string commands)
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run(commands);
        var camera = CameraManager.Instance!;
        var sea = World.Current.FindAll<Sea>().Single().Object.Find("Water")!.Get<SpriteRenderer>()!.Bounds;
        var view = new Vector3(camera.zoomMax * 21 / 9, camera.zoomMax, 0);
        Assert.That(
            new[] { camera.bounds.Min - view - sea.Min, sea.Max - camera.bounds.Max - view },
            Is.All.Matches<Vector3>(room => room is { X: > 0, Y: > 0 })
        );
    }
}
