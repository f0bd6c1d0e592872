namespace Zuvivi.Loot;

/// <summary>Grants rewards.</summary>
[Pending]
public static partial class GameRewardHelper
{
    /// <summary>Credits currencies, and turns items into loot orbs in the level or at home.</summary>
    public static void AddOrbFromGiftReward(List<GiftReward> rewards, string reason, bool giveInCurrentLevel, bool isDoubleReward = false, string gemsReason = "",
        bool showRewardPanel = false, bool directSend = false, bool forceHideShowPanel = true, Vector3 objectPos = default)
    {
    }

    /// <summary>Items appear as loot orbs near a place of the grid.</summary>
    public static void AddOrbIntoScene(List<SaveData_DrawnObject> items, string label, int x, int y)
    {
    }
}
