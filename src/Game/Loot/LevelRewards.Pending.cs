/*
 * Gives fixed answers to questions about chests and their button: tier index 0, no free space, not
 * active. The methods for rewards have empty bodies, so calling them changes nothing.
 */
namespace Zuvivi.Loot;

public static partial class GameRewardHelper
{
    [Pending] public static void AddOrbIntoHomeOrSave2BringHome(string name, string label) { }
}

public sealed partial class RewardCollectionManager
{
    [Pending] public void TrySendAllLevelReward() { }
}

public static partial class VictoryChestManager
{
    [Pending] public static int GetCurrentTierIndex() => 0;
    [Pending] public static bool IsThereFreeSpace() => false;
}

public sealed partial class Component_VictoryChestsEntryButton
{
    [Pending] public bool CheckActiveState() => false;
}
