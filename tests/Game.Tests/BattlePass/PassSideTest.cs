using Zuvivi.Tests.App;

namespace Zuvivi.Tests.BattlePass;

/// <summary>Base of the tests of the two features below the pass button. They begin on 10 March, in the Leaflings' season.</summary>
public abstract class PassSideTest : SavedGameTest
{
    private protected RunningGame game = null!;

    [TearDown]
    public void End() => game.Dispose();

    protected static SceneObject? HudIcon(string name) =>
        CommonUISystem.Instance!.mainPanel!.battlePassContainer!.Children[0].FindChild(name) is { ActiveInHierarchy: true } icon
            ? icon
            : null;

    protected static SceneObject? Control(string path) => UIManager.GetCurrentActiveUI()!.Object.Find("Container/Window/" + path);

    protected static int InOrbs(string item) =>
        DrawnObject
            .GetAllDrawnObjects()
            .Where(static orb => orb is { IsLoot: true, IsIcon: false, InFog: false, HasCustomLoot: true })
            .Sum(orb => orb.CustomLootBundle.GetAllListTemplateNames().Count(name => name == item));

    protected void Start(bool opensAreaD = true)
    {
        game = new RunningGame(Folder, new ManualClock(new DateTime(2027, 3, 10, 12, 0, 0, DateTimeKind.Utc))).StartUp();
        game.Run(opensAreaD ? "wait 1; open D; wait 4; close" : "wait 3");
    }

    protected void Restart(int daysLater = 0, bool kill = false)
    {
        game = game.Restart(TimeSpan.FromDays(daysLater), kill);
        game.Run("wait 3; close; wait 4");
    }
}
