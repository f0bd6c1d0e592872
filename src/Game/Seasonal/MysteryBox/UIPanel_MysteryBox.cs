using System.Globalization;

namespace Zuvivi.Seasonal;

/// <summary>The mystery box with its tickets, its two draw buttons and the show that pays a free draw.</summary>
public sealed class UIPanel_MysteryBox : PopupUIBase
{
    private const int ManyDraws = 10;

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private KitCountdown timer { get; set; } = null!;

    [Authored]
    private Label label_ticketAmount { get; set; } = null!;

    [Authored]
    private KitCell specialPrize { get; set; } = null!;

    [Authored]
    private Label label_guarantee { get; set; } = null!;

    [Authored]
    private KitButton btn_showPool { get; set; } = null!;

    [Authored]
    private KitButton btn_ad { get; set; } = null!;

    [Authored]
    private KitButton btn_DrawOne { get; set; } = null!;

    [Authored]
    private KitButton btn_DrawTen { get; set; } = null!;

    private static MysteryBoxMgr Box => MysteryBoxMgr.Instance;

    private static bool IsAdOffered => !Box.HasWatchedAdToday && !Box.GetFreeDrawState();

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        btn_ad.SetClick(OnClick_AdBtn);
        btn_showPool.SetClick(Box.OpenRewardPoolPanel);
        btn_DrawOne.SetClick(() => Draw(1));
        btn_DrawTen.SetClick(() => Draw(ManyDraws));
    }

    public override void OnShowBegin()
    {
        Fill();
        LifeCycleMgr.Instance.RegisterEvent(ActionType.PerOneSecond, OnUpdate, execWhenRegister: true);
        Box.RegisterEvent_OnEventEnd(ClickCloseBtnEvent);
    }

    public override void OnHideBegin()
    {
        LifeCycleMgr.Instance.UnRegisterEvent(ActionType.PerOneSecond, OnUpdate);
        Box.UnRegisterEvent_OnEventEnd(ClickCloseBtnEvent);
    }

    protected override void OnDisabled() => OnHideBegin();

    private static string Filled([Names(ContentKind.Term)] string term, object value) =>
        string.Format(CultureInfo.InvariantCulture, LocalizedText.Get(term), value);

    private static void ShowPrice(KitButton button, int draws)
    {
        int tickets = Box.GetTicketAmount();
        button.SetText("");
        button
            .Get<CommonButton_TwoString>()!
            .SetTwoPieceLabel(
                Filled("Script/MysteryBoxDesc3", draws),
                tickets >= draws ? NumberText.Of($"{tickets}/{draws}") : NumberText.Of($"[FF1321]{tickets}[-]/{draws}")
            );
    }

    private static void ShowTip_1() =>
        UIManager.Show(
            new UIPanelData_CommonPopupSmall(
                "",
                Filled("Script/MysteryBoxDesc4", LocalizedText.Get("Script/MysteryBoxItem")),
                UIBtnType.Green,
                LanguageConsts.Direct.Go,
                Box.OpenPackPanel
            ),
            UILayer.PopupNear,
            ShowUIType.RefreshSame
        );

    private void Fill()
    {
        window.SetTitle(LocalizedText.Get("Script/MysteryBox"));
        label_ticketAmount.Text = NumberText.Of($"x{Box.GetTicketAmount()}");
        if (Box.IsValid() && Box.GetPoolsList().Find(static row => row.isSpReward).reward is { name: { } egg, num: var count })
            specialPrize.Show(egg, count, KitCellState.Ready);
        label_guarantee.Text = LocalizedText.Get("UI/MysteryBox/Guarantee");
        btn_showPool.SetText(LocalizedText.Get("Script/MysteryBoxDesc1"));
        btn_ad.SetText(LocalizedText.Get("Script/MysteryBoxDesc2"));
        btn_ad.Object.SetActive(IsAdOffered);
        ShowPrice(btn_DrawOne, 1);
        ShowPrice(btn_DrawTen, ManyDraws);
        if (!Box.GetFreeDrawState())
            return;
        btn_DrawOne.SetText(LocalizedText.Get("Script/MysteryBoxDesc2"));
        btn_DrawOne.Get<CommonButton_TwoString>()!.HideExtraInfo();
    }

    private void OnUpdate()
    {
        timer.Stop(Box.GetCountDownTime());
        btn_ad.Object.SetActive(IsAdOffered);
    }

    private void OnClick_AdBtn()
    {
        if (IsAdOffered)
            AdManager.PlayAd(AdManager.ADTag.MysteryBox, CompleteAd);
    }

    private void CompleteAd()
    {
        Box.SetWatchADTime(TimeUtils.UtcNow);
        Box.SetFreeDrawState(true);
        QVSaveLoad.SavePlayerData();
        Box.RefreshPip();
        if (this.Exists() && isShowUI)
            Fill();
    }

    private void Draw(int times)
    {
        // A second click may come before the cards cover the buttons.
        if (UIManager.GetCurrentActiveUI() != this || !Box.IsValid())
            return;
        Box.CheckSaveAndSend();
        if (!Box.PlayDice(times, out var rewards))
        {
            ShowTip_1();
            return;
        }
        Box.TempSaveReward(rewards);
        Fill();
        Box.OpenDrawAnimPanel();
    }
}
