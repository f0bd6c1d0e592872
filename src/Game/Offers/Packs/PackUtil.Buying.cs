namespace Zuvivi.Offers;

// What the buttons of pack cards share.
public static partial class PackUtil
{
    /// <summary>Reports the click to the store funnel; these cards swap its two screen names.</summary>
    public static void TrackCardClick(PremiumCurrencyPackDefinition pack) =>
        Billing.Funnel(
            TQConsts.STORE_TYPE__IAP,
            TQConsts.STORE_FUNNEL_EVENT_TYPE__ITEM_CLICKED,
            pack,
            Game.GameState == GameStateID.WorldMap ? "in_game" : "map"
        );

    /// <returns>False when there is no pack or the store isn't ready.</returns>
    public static bool BuyFromCard(PremiumCurrencyPackDefinition? pack)
    {
        if (!Game.CanMakePurchase)
        {
            Game.ShowDisabledMakePurchasePrompt();
            return true;
        }
        if (pack is null || !Billing.Ready)
            return false;
        TrackCardClick(pack);
        Billing.TryMakePurchase(pack);
        return true;
    }

    /// <summary>Tells why a pack is still locked.</summary>
    public static void ShowUnlockTip([Names(ContentKind.Term)] string term = "Script/UnlockTips") =>
        UIManager.Show(
            new UIPanelData_CommonPopupSmall("", LocalizedText.Get(term), UIBtnType.Green, LocalizedText.Button_Okay),
            UILayer.PopupFront,
            ShowUIType.RefreshSame
        );

    /// <summary>The number after "pay" in a pack's save id.</summary>
    public static int PayNumber(PremiumCurrencyPackDefinition pack) => (int)StringUtil.GetFloatAfterkeyStr(pack.SaveID, "pay");
}
