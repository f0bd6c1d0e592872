namespace Zuvivi.Tests.Goals;

/// <summary>Base of the tests of what the first won level opens: the ship, the plinth and the daily tasks.</summary>
public abstract class ShipTest : Shop.CoinShopTest
{
    protected static DailyQuestManager Quests => Game.DailyQuestManager!;

    protected void WinFirstLevel()
    {
        AutoPanelManager.Instance.IsSilenced = true;
        game.Run("place Zuvivi_Grass_1_Root; finish 1");
        Seconds(4);
    }
}
