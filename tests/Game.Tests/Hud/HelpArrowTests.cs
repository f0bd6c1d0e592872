using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Hud;

public sealed class HelpArrowTests : SavedGameTest
{
    [Test]
    public void OpeningFogPointsAtTheCameraLockUntilItIsClicked()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("finish 2; wait 2; close");
        var button = CommonUISystem.Instance!.mainPanel!.ScrollLockButton!.Object;
        var arrow = button.Find("Arrow")!;
        Assert.That(arrow.Active, Is.False);

        game.Run("open A; wait 8; close");
        Assert.That(arrow.ActiveInHierarchy, Is.True);
        game.Click(button);
        Assert.That(arrow.Active, Is.False);
    }
}
