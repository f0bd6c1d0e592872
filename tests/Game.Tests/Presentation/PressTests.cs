using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Presentation;

public sealed class PressTests : SavedGameTest
{
    [TestCase(4, Description = "while it opens")]
    [TestCase(20)]
    public void ADoubleClickOpensAWindowAndDoesNotCloseIt(int framesBetween)
    {
        using var game = new RunningGame(Folder).StartUp();
        var button = CommonUISystem.Instance!.mainPanel!.settingBtn!;
        for (int clicks = 0; clicks < 2; clicks++)
        {
            game.Host.Hand.Tap(button);
            game.Host.Frames(framesBetween);
        }
        game.Host.Frames(60);
        Assert.That(UIManager.HasUI, Is.True);
        game.Click(button);
        Assert.That(UIManager.HasUI, Is.False, "a later click beside it does");
    }
}
