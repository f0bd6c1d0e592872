namespace Zuvivi.BattlePass;

// The HUD button and where it leads.
public sealed partial class ChallengeActiveManager
{
    [Names(ContentKind.Template)] private const string btnName = "Btn_ChallengeActive";
    private const int PowerToEnter = 20;

    private SceneObject? btn_active;
    private SpriteWidget? btnCountdownBg;
    private Label? btnCountdownLabel;

    /// <summary>A small popup with one button.</summary>
    public static void ShowMessage(string title, string body, UIBtnType button = UIBtnType.Green) =>
        UIManager.Show(new UIPanelData_CommonPopupSmall(title, body, button, LocalizedText.Get("UI/Btn/OK2")), UILayer.Normal);

    /// <summary>The window can end while the ladder panel is open.</summary>
    public static void ShowEndedMessage() => ShowMessage(LocalizedText.Get("Script/Active_Challenge"), LocalizedText.Get("UI/Ladder/Ended"));

    /// <summary>The tickets held, red when there is none.</summary>
    public void ShowTicketNum(Label label)
    {
        label.Text = GetTicketNumLabelString();
        label.Color = Record.GetTicketNum() < 1 ? new Color(1, 0, 0, 1) : new Color(0, 1, 0, 1);
    }

    public void ShowOrHideBtn()
    {
        if (activeInfo is not null && state == UtilState.AssetBundleFail)
            LoadAssetBundles();
        bool isShown = Game.InAHomeArea && activeInfo is { IsEnd: false } and ({ IsNotice: true } or { IsOpen: true });
        if (!isShown && !btn_active.Exists() || CommonUISystem.Instance?.mainPanel.OrNone()?.leftBotContainerGrid_InHome_01 is not { } grid)
            return;
        if (!btn_active.Exists())
        {
            if ((btn_active = UIPoolManager.Instance?.Spawn(btnName, grid.Object)) is null)
                return;
            btn_active.OnClick(OnClickBtn);
            (btnCountdownBg, btnCountdownLabel) = (btn_active.Find("CountDown")!.Get<SpriteWidget>(), btn_active.Find("CountDown/Label")!.Get<Label>());
            btn_active.SetActive(false);
        }
        if (isShown)
        {
            bool isNotice = activeInfo!.IsNotice;
            UIUtil.SetCountDownUI(!isNotice, btnCountdownBg, btnCountdownLabel);
            btnCountdownLabel!.Text = UIUtil.GetFormatTime_BySecond_TwoUnit((isNotice ? activeInfo.GetStartTimeWhenIsRun() : activeInfo.GetEndTimeWhenIsRun()) - TimeUtils.UtcNow);
        }
        if (btn_active!.Active == isShown)
            return;
        btn_active.SetActive(isShown);
        grid.Reposition();
    }

    public void OnClickBtn()
    {
        if (activeInfo is not { IsEnd: false } entry)
            return;
        if (state == UtilState.AssetBundleFail)
            ShowMessage("", LocalizedText.Get("Script/NetworkTips2"), UIBtnType.Red);
        else if (entry.IsNotice)
            UIManager.Instance!.OpenUIPanel("UIPanel_ChallengeActiveNotice", UILayer.Popup);
        else if (entry.IsOpen && DrawnObject.GetCampZuviviPower() < PowerToEnter)
            ShowMessage(LocalizedText.Get("Dialogs/Clan_Main_UI_Create_Clan_Min_DP"),
                LocalizedText.Get("Script/Event_Popup_Requirements_Not_Met").Replace("{0}", $"{PowerToEnter}", StringComparison.Ordinal));
        else if (entry.IsOpen)
            ShowLadderPanel();
    }

    /// <summary>The window may have ended while a level was played; its prizes are released all the same.</summary>
    public void ShowLadderPanel()
    {
        if (IsPlayable)
            UIManager.Instance!.OpenUIPanel("UIPanel_ChallengeActiveLevel", UILayer.Popup);
        else
            ReleaseRewards();
    }

    /// <summary>Delivers the prizes won in the ladder's levels to the camp.</summary>
    public static void ReleaseRewards()
    {
        RewardCollectionManager.Instance.isLevelRewards = true;
        RewardCollectionManager.Instance.TrySendAllLevelReward();
    }

    /// <summary>Opens the ticket purchase, or says why there is none.</summary>
    public void OfferTicket()
    {
        if (!IsPlayable)
            ShowEndedMessage();
        else if (!Game.CanMakePurchase)
            Game.ShowDisabledMakePurchasePrompt();
        else if (Record.GetBuyTicketNum() < MostBoughtTickets)
            UIManager.Instance!.OpenUIPanel("UIPanel_BuyMoreTicket", UILayer.Popup);
        else
            ShowMessage(LocalizedText.Get("Obj/Name/Ticket_Challenge"), LocalizedText.Get("Script/BuyLimited").Replace("{0}", $"{MostBoughtTickets}", StringComparison.Ordinal));
    }
}
