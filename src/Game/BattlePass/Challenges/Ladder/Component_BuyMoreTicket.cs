namespace Zuvivi.BattlePass;

/// <summary>Sells a ladder ticket for gems, or the first of a window for two videos.</summary>
public sealed class Component_BuyMoreTicket : PopupUIBase
{
    private const int VideosPerTicket = 2;
    private const float BuyButtonBesideVideo = -200;

    [Authored]
    private Label ticketNumLabel { get; set; } = null!;

    [Authored]
    private KitPrice buyBtn { get; set; } = null!;

    [Authored]
    private SceneObject ADBtn { get; set; } = null!;

    [Authored]
    private Label progressLabel { get; set; } = null!;

    [Authored]
    private SceneObject slider1Forground { get; set; } = null!;

    [Authored]
    private SceneObject slider2Forground { get; set; } = null!;

    private static ChallengeActiveManager Ladder => ChallengeActiveManager.Instance;

    private static ChallengeActiveRecorder Record => ChallengeActiveRecorder.Instance;

    public static void OnBuyTicketPlayerConfirmed()
    {
        // A ticket is worth nothing once its window has ended.
        if (!Ladder.IsPlayable || Record.GetBuyTicketNum() >= ChallengeActiveManager.MostBoughtTickets)
            return;
        int price = Ladder.GetTicketCost();
        if (!Currencies.CanAfford(CurrencyID.Premium, price))
        {
            GuiManager.ErrorMessage(
                $"Somehow confirmed a Chalice purchase when the player can't afford it. Cost: {price} {CurrencyID.Premium}"
            );
            return;
        }
        using var save = QVSaveLoad.Together();
        AddTicket("BuyOneChallengeTicket_Gems");
        Currencies.Charge(CurrencyID.Premium, price, "challengeActiveTicket");
        AudioManager.Play(AudioManager.SFX_BuyFromShop);
    }

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Normal);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin()
    {
        Ladder.ShowTicketNum(ticketNumLabel);
        SetBtns();
    }

    [Authored]
    public void OnClickBuyBtn()
    {
        string body = LocalizedText
            .Get("Script/ChallengeTicketTips")
            .Replace("{0}", Record.GetTicketNum().ToThousandthString(), StringComparison.Ordinal);
        UIManager.Show(
            ModalDialogDefinition.Presets.PurchaseConfirmation(
                LocalizedText.Get("Obj/Name/Ticket_Challenge"),
                body,
                CurrencyID.Premium,
                Ladder.GetTicketCost(),
                true,
                null,
                false,
                OnBuyTicketPlayerConfirmed,
                null
            ),
            ShowUIType.ReplaceFirst
        );
    }

    [Authored]
    public void OnClickADBtn() => AdManager.PlayAd(AdManager.ADTag.ADShop, OnVideoWatched);

    private static void AddTicket(string eventName)
    {
        Record.SetTicketNum(Record.GetTicketNum() + 1);
        Record.SetBuyTicketNum(Record.GetBuyTicketNum() + 1);
        QVAnalyticsHelper.TrackSimpleEvent(eventName);
        UIPanel_ChallengeActiveLevel.GetInstance()?.SetTicketInfo();
    }

    private void OnVideoWatched()
    {
        if (Record.GetBuyTicketNum() > 0)
            return;
        using var save = QVSaveLoad.Together();
        int watched = Record.GetBuyTicketADTimes() + 1;
        bool isEarned = watched >= VideosPerTicket;
        Record.SetBuyTicketADTimes(isEarned ? 0 : watched);
        if (isEarned)
            AddTicket("BuyOneChallengeTicket_AD");
        if (!this.Exists() || !isShowUI)
            return;
        if (isEarned)
            ClickCloseBtnEvent();
        else
            SetBtns();
    }

    private void SetBtns()
    {
        bool offersVideo = Record.GetBuyTicketNum() == 0;
        int watched = Record.GetBuyTicketADTimes();
        buyBtn.Show(CurrencyID.Premium, Ladder.GetTicketCost());
        buyBtn.Object.LocalPosition = buyBtn.Object.LocalPosition with { X = offersVideo ? BuyButtonBesideVideo : 0 };
        ADBtn.SetActive(offersVideo);
        progressLabel.Text = NumberText.Of($"{watched}/{VideosPerTicket}");
        slider1Forground.SetActive(watched >= 1);
        slider2Forground.SetActive(watched >= 2);
    }
}
