using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Presentation;

public sealed class MotionTests : SavedGameTest
{
    [Test]
    public void TheWindMovesWhatLivesAndLeavesGreyLandStill()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("open A; place PlainGrass 2; place Green_Tree_3 1; wait 3; close");
        var things = DrawnObject.GetAllDrawnObjects().FindAll(static item => item.RequiresCellPlacement && item.m_metaCell is not null);
        var moved = new HashSet<DrawnObject>();
        for (int i = 0; i < 20 * 60; i++)
        {
            game.Host.Frames();
            moved.UnionWith(
                things.Where(static item => item.Exists() && MathF.Abs(item.Object.LocalRotation.Z - item.m_originalRotation.Z) > 0.01f)
            );
        }
        Assert.That(moved.Select(static item => item.GetTemplateName), Is.SupersetOf(["PlainGrass", "Green_Tree_3", "Zuvivi_Grass_0"]));
        Assert.That(
            (things.Exists(static item => item.Dead), moved.Any(static item => item.Dead || item.InFog)),
            Is.EqualTo((true, false))
        );
    }
}
