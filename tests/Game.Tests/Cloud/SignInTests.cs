using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Cloud;

public sealed class SignInTests : SavedGameTest
{
    [Test]
    public void EveryStartEndsWithUploadsAllowedWithoutAQuestion()
    {
        using var first = new RunningGame(Folder).StartUp();
        first.Until(ServerManager.IsCanSend);
        string account = RestoreUtils.firestoreID;
        Assert.That(account, Is.Not.Empty);
        using var second = first.Restart();
        second.Until(ServerManager.IsCanSend);
        Assert.That((RestoreUtils.firestoreID, RestoreUtils.isConnectAnonymous), Is.EqualTo((account, true)));
    }
}
