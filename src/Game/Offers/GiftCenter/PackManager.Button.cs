namespace Zuvivi.Offers;

// The HUD button.
public static partial class PackManager
{
    private static HudIcon Icon => Session.Of<Button>().Icon;

    /// <summary>Each second at home.</summary>
    public static void ShowOrHideBtn()
    {
        if (Game.InAHomeArea)
            BringUpToDate();
        if (
            Icon.Show(Game.InAHomeArea && GetGiftCenterState && (Billing.MayOffer() || SuperValue3DayPackManager.Instance.HasPaidReward))
            is null
        )
            return;
        Icon.SetPip(GetGiftCenterPipState);
        UIPanel_MainPanel.ShowSaleBadge(Icon.Object!);
    }

    private sealed class Button
    {
        public readonly HudIcon Icon = new("Btn_GiftCenter", HudRow.Offers, UIPanel_MainPanel.ClickGiftCenterBtn)
        {
            IsStanding = true,
            IsUndated = true,
        };
    }
}
