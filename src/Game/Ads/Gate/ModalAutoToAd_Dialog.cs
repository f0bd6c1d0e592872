namespace Zuvivi.Ads;

/// <summary>Counts down and then plays a video that pays a small reward.</summary>
public sealed class ModalAutoToAd_Dialog : PopupUIBase, IModalDialog
{
    private ModalAutoToAdDefinition modalAutoAdDefinition = null!;
    private AdCountdown? countdown;

    [Authored]
    private Label m_header { get; set; } = null!;

    [Authored]
    private Label m_body_tall { get; set; } = null!;

    [Authored]
    private Label m_GoOutLabel { get; set; } = null!;

    [Authored]
    private Label m_AutoADLabel { get; set; } = null!;

    /// <summary>The video was started or declined.</summary>
    public bool IsDelayTimeDone => countdown is null;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(Cancelled);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not ModalAutoToAdDefinition ad)
            return;
        modalAutoAdDefinition = ad;
        m_header.Text = ad.HeaderText;
        m_body_tall.Text = ad.BodyText;
        m_GoOutLabel.Text = ad.leftLabel;
        countdown = new AdCountdown(m_AutoADLabel, ad.rightLabel, ad.DelayTime);
        countdown.Advance(0);
        if (ad.ConfirmCallback is null)
            GuiManager.ErrorMessage(
                "A purchase confirmation callback must be passed in to the Purchase Confirmation Modal dialog. Currently, null is being passed."
            );
    }

    public void AutoToAD()
    {
        if (IsDelayTimeDone)
            return;
        countdown = null;
        var ad = modalAutoAdDefinition;
        AdManager.PlayInterstitial(AdManager.ADTag.AutoInterstitial, () => OnPlayingAdEnd(ad), ad.useIntervel, ad.adID);
        ad.ConfirmCallback?.Invoke();
        ClickCloseBtnEvent();
    }

    [Authored]
    public void ConfirmButtonPressed() => AutoToAD();

    [Authored]
    public void CloseBoxPressed() => Cancelled();

    [Authored]
    public void Cancelled()
    {
        if (IsDelayTimeDone)
            return;
        countdown = null;
        modalAutoAdDefinition.CloseCallback?.Invoke();
        ClickCloseBtnEvent();
    }

    /// <summary>Pays for the video. It takes the definition, since the dialog may have been filled anew meanwhile.</summary>
    public static void OnPlayingAdEnd(ModalAutoToAdDefinition ad)
    {
        switch (ad.adRewardType)
        {
            case ADRewardType.Premium_2:
                Currencies.UpdateCurrencyAmount(CurrencyID.Premium, 2, $"ad_auto_{ad.ADTag}");
                EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Premium);
                break;
            case ADRewardType.Energy:
                Currencies.UpdateCurrencyAmount(CurrencyID.Energy, 1, "");
                EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Energy);
                break;
            default:
                Session.Log.Info("ad type is incorrect");
                return;
        }
        Game.AutoSaveIfInLevel();
    }

    protected override void OnFrame()
    {
        if (UIManager.GetCurrentActiveUI() == this && countdown?.Advance(Session.Clock.FrameTime) == true)
            AutoToAD();
    }
}
