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

    /// <summary>An item appears on a free cell where the player looks.</summary>
    public static DrawnObject? AddItemToFreeCell(string templateName, string particleTemplateName, bool showTip, bool allowLootOrb = true, bool followTarget = true) =>
        DrawnObject.AddItemToFreeCell(templateName, particleTemplateName, showTip, allowLootOrb, followTarget);

    /// <summary>Items appear as loot orbs near a place of the grid.</summary>
    public static void AddOrbIntoScene(List<SaveData_DrawnObject> items, string label, int x, int y)
    {
    }
}
