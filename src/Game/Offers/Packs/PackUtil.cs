namespace Zuvivi.Offers;

/// <summary>Helpers that all packs share.</summary>
[Pending]
public static partial class PackUtil
{
    /// <summary>Shows what the player got.</summary>
    public static void ShowRewards(int numOfGems, List<GiftReward>? gifts, string tipName, Action? closeEvent, bool forceHide)
    {
        if (forceHide || numOfGems == 0 && gifts is not { Count: > 0 })
            return;
        string tip = tipName.Length > 0 ? tipName : LocalizedText.Get("Dialogs/IAP_Bonus_Objects");
        UIManager.Instance?.OpenUIPanel(new UIPanelData_RewardsPanel(numOfGems, gifts, tip, isSpecialShow: true, closeEvent: closeEvent), UILayer.PopupNear);
    }
}
