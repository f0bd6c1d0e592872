namespace Zuvivi.Stores;

// The HUD button and the panel that it opens.
public sealed partial class PaymentCardListMgr
{
    private SceneObject? icon, pip, dailyBpWeeklyPopup;

    private static UIPanel_PaymentCardList? panel => UIManager.GetUIByTemplateName(UIPanel_PaymentCardList.Panel) as UIPanel_PaymentCardList;

    /// <summary>Refreshes the open panel, or opens it in place of the top one.</summary>
    public void OpenPanel()
    {
        if (panel is { } open && (open.Object.ActiveInHierarchy || UIManager.GetCurrentActiveUI() == open))
        {
            open.OnShowBegin();
            return;
        }
        UIManager.Instance?.CloseUIPanel_StackFirst();
        UIManager.Instance?.OpenUIPanel(UIPanel_PaymentCardList.Panel);
    }

    public void CheckBtnState() => ShowOrHideBtn(Game.InAHomeArea && Types.Any(type => IsValid(type) && (Billing.MayOffer() || PaymentCardIsBuy(type))));

    public void ShowOrHideBtn(bool show)
    {
        if (CommonUISystem.Instance?.mainPanel.OrNone() is not { } hud)
            return;
        if (!icon.Exists())
        {
            icon = hud.btn_dailyPass;
            icon.OnClick(OpenPanel);
            (pip, dailyBpWeeklyPopup) = (icon.FindChild("PIP")!, icon.FindChild("Popup")!);
        }
        icon.SetActive(show);
        hud.rightTopContainerGrid_InHome_01!.Reposition();
        if (!show)
            return;
        // A day that began while the game was closed raises no new-day event.
        BringUpToDate();
        UIPanel_MainPanel.ShowSaleBadge(icon);
    }

    public void RefreshPip()
    {
        if (pip.Exists())
            pip.SetActive(Types.Any(CanShowPip));
    }

    /// <summary>The bubble that announces the weekly card until the panel has shown it.</summary>
    public void ShowOrHidePop()
    {
        if (dailyBpWeeklyPopup.Exists())
            dailyBpWeeklyPopup.SetActive(IsValid(PaymentCardType.BpWeekly) && !GetHasShowBpWeeklyPopup());
    }
}
