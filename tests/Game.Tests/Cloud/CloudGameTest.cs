using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Cloud;

/// <summary>Base of tests with several computers, each a data folder, and one copy folder that their players pick.</summary>
public abstract partial class CloudGameTest : SavedGameTest
{
    protected string Copies => Directory.CreateDirectory(Path.Combine(Folder, "copies")).FullName;

    /// <summary>What a restore must bring back.</summary>
    protected static string Progress() => CampSnapshot.Take();

    private protected RunningGame Start(string computer, bool waits = true, ManualClock? clock = null, List<string>? told = null)
    {
        var game = new RunningGame(Directory.CreateDirectory(Path.Combine(Folder, computer)).FullName, clock);
        NorvikSdk.Use(OwnServices.Open(), new PickingScreen(Copies, told));
        if (!waits)
            return game;
        game.StartUp();
        game.Until(() => RestoreUtils.IsConnecting);
        game.Host.Frames(5);
        return game;
    }
}
