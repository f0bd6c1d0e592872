namespace Zuvivi.Tests.Cloud;

public sealed class TmpTests : CloudGameTest
{
    [Test]
    public void Draws()
    {
        using var game = Start("home");
        game.Run("merge 3 false; wait 5");
        var text = "";
        foreach (var a in new Action[] { () => { }, ServerManager.SendAutoSaveInfo, ServerManager.SendAllServerInfo, Game.AutoSaveIfInLevel })
        {
            Session.Random.Reseed(5);
            a();
            text += Session.Random.Next(1000) + " ";
        }
        Assert.Fail(text);
    }
}
