namespace Zuvivi.Tests.Cloud;

public sealed class SeasonLandRestoreTests : CloudGameTest
{
    [Test]
    public void ASecondComputerGetsTheOpenAreasAndTheLeaves()
    {
        string progress;
        using (var home = Start("home"))
        {
            home.Run("leaves 60; place Maple_Winter_Chest_2; wait 1; close");
            FogMap.GetLeafActivityFogArea(FogGroupID.MF1)!.Tapped();
            home.Until(() => FogMap.GetLeafMapUnlockedCellCount() == 1);
            Play(home, 500);
            LinkCopyFolder(home);
            ServerManager.SendAutoSaveInfo();
            progress = Progress();
            home.Close();
        }
        using var laptop = Start("laptop");
        RestoreFromCopyFolder(laptop);
        Assert.That(Progress(), Is.EqualTo(progress).And.Contain("21 leaves, 1 areas"));
    }
}
