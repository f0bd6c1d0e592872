using System.Globalization;
using Zuvivi.Tests.App;
using Zuvivi.Tests.BattlePass;

namespace Zuvivi.Tests.Seasonal;

/// <summary>Base of the tests of the two activities among the HUD's left buttons.</summary>
public abstract class WeeklyActivityTest : PassSideTest
{
    protected static SceneObject? LeftIcon(string name) =>
        CommonUISystem.Instance!.mainPanel!.leftBotContainerGrid_InHome_01!.Object.FindChild(name) is { ActiveInHierarchy: true } icon
            ? icon
            : null;

    protected static DateTime Utc(string time) =>
        DateTime.Parse(time, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);

    protected void StartAt(string time, string commands)
    {
        game = new RunningGame(Folder, new ManualClock(Utc(time))).StartUp();
        game.Run($"wait 1; {commands}");
        Settle();
    }

    /// <summary>Closes the panels that open by themselves.</summary>
    protected void Settle()
    {
        int rounds = 0;
        do game.Run("close; wait 3");
        while (UIManager.GetCurrentActiveUI() is not null && ++rounds < 30);
    }
}
