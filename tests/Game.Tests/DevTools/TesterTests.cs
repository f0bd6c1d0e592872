using Zuvivi.Tests.App;

namespace Zuvivi.Tests.DevTools;

public sealed class TesterTests : SavedGameTest
{
    [Test]
    public void APlayerWhoIsNotListedOpensNeitherPanelNorConsole()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Host.Hand.Type(Key.Backquote);
        InLevel_UIEventHandler.Instance!.DevConsoleButtonClicked();
        UIPanel_TestUserPanel.Open();
        UIManager.Instance!.OpenUIPanel("UIPanel_TestUserPanel");
        game.Host.Frames(90);
        Assert.That((DeveloperConsole.IsShowing, UIManager.HasUI), Is.EqualTo((false, false)));
    }

    [Test]
    public void TheConsoleSuggestsRunsAndRemembers()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("tester");
        var hand = game.Host.Hand;
        int bricks = Currencies.Stone;
        hand.Type(Key.Backquote);
        hand.Wait(20);
        hand.Type("giv");
        hand.Type(Key.Tab);
        hand.Type("Stone 4");
        hand.Type(Key.Enter);
        hand.Type(Key.Up);
        hand.Type(Key.Enter);
        hand.Type("place Nothing");
        hand.Type(Key.Enter);
        hand.Type(Key.Escape);
        hand.Type(Key.Backquote);
        hand.Wait(30);
        Assert.That((Currencies.Stone, DeveloperConsole.IsShowing, UIManager.HasUI), Is.EqualTo((bricks + 8, false, false)));
        Assert.That(DeveloperConsole.consoleOutput[^1], Does.StartWith("No item is called Nothing"));
    }

    [Test]
    public void ThePanelShiftsTheDayAndMergesTheBoard()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("tester; place Fruit_Plum 3; wait 1");
        var today = NetworkHelper.ServerUtc.Date;
        UIPanel_TestUserPanel.Open();
        var panel = game.Panel<UIPanel_TestUserPanel>();
        game.Click(panel.Object.Find("Container/Window/addBtn"));
        game.Click(panel.Object.Find("Container/Window/merge3Btn"));
        game.Until(() => NetworkHelper.ServerUtc.Date == today.AddDays(1) && DrawnObject.GetDefObject("Fruit_Plum")!.All(plum => plum.InFog));
    }
}
