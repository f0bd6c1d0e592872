namespace Zuvivi.Stores;

// The HUD button and the panel that it opens.
public sealed partial class PaymentCardListMgr
{
    private readonly HudIcon icon;

    public PaymentCardListMgr() => icon = new HudIcon("Btn_DailyPass", HudRow.Offers, OpenPanel) { IsStanding = true, IsUndated = true };

    private static UIPanel_PaymentCardList? panel =>
        UIManager.GetUIByTemplateName(UIPanel_PaymentCardList.Panel) as UIPanel_PaymentCardList;

    /// <summary>Refreshes the open panel, or opens it in place of the top one.</summary>
    public void OpenPanel()
    {
        if (panel is { } open && (open.Object.ActiveInHierarchy || UIManager.GetCurrentActiveUI() == open))
        {
            open.OnShowBegin();
            return;
        }
        UIManager.Instance?.OpenUIPanel(UIPanel_PaymentCardList.Panel, showType: ShowUIType.ReplaceFirst);
    }

    public void CheckBtnState() => ShowOrHideBtn();

    public void ShowOrHideBtn()
    {
        if (icon.Show(Game.InAHomeArea && Types.Any(type => IsValid(type) && (Billing.MayOffer() || PaymentCardIsBuy(type)))) is null)
            return;
        // A day that began while the game was closed raises no new-day event.
        BringUpToDate();
        UIPanel_MainPanel.ShowSaleBadge(icon.Object!);
    }

    public void RefreshPip() => icon.SetPip(Types.Any(CanShowPip));

    /// <summary>The bubble that announces the weekly card until the panel has shown it.</summary>
    public void ShowOrHidePop() =>
        icon.Object?.FindChild("Popup").TrySetActive(IsValid(PaymentCardType.BpWeekly) && !GetHasShowBpWeeklyPopup());
}
