using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Loot;

/// <summary>Base of the tests that pay rewards in a running game.</summary>
public abstract class RewardGameTest : SavedGameTest
{
    private protected RunningGame game = null!;

    protected static RewardCollectionManager Ball => RewardCollectionManager.Instance;

    /// <summary>The orbs of the level, the hidden container among them.</summary>
    protected static List<DrawnObject> Orbs =>
        [.. DrawnObject.GetAllDrawnObjects().Where(item => item.IsLoot && !item.IsIcon && !item.InFog && item.HasCustomLoot)];

    [SetUp]
    public void Start() => game = new RunningGame(Folder).StartUp();

    [TearDown]
    public void End() => game.Dispose();

    protected static int InOrbs(string item) => Orbs.Sum(orb => orb.CustomLootBundle.GetAllListTemplateNames().Count(name => name == item));

    protected void Seconds(float seconds) => game.Host.Frames((int)(seconds * 20), 1 / 20f);

    /// <summary>Waits until the balls are gone, closing what would keep them back.</summary>
    protected void WaitForLanding()
    {
        game.Until(() =>
        {
            if (UIManager.HasUI)
                UIManager.Instance!.CycleAll(isUseTween: false);
            return Ball.LootOrbContainer is null && Ball.panel is null && Ball.panelForLevel is null && !Ball.HasLevelRewards;
        });
        Seconds(0.5f);
    }
}
