namespace Zuvivi.Ads;

/// <summary>The question before a rewarded video; in its automatic form it counts down and plays.</summary>
public sealed class UIPanel_Dialogue_AdConfirm : PopupUIBase, IModalDialog
{
    // Cleared by the answer, so that a second click or the countdown can't answer again.
    private UIPanelData_AD? question;
    private AdCountdown? countdown;

    [Authored]
    private Label label_title { get; set; } = null!;

    [Authored]
    private Label label_Body { get; set; } = null!;

    [Authored]
    private SceneObject OKBtn { get; set; } = null!;

    [Authored]
    private SceneObject AutoADBtn { get; set; } = null!;

    [Authored]
    private Label AutoADLabel { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(Click_CancelBtn);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not UIPanelData_AD ad)
            return;
        question = ad;
        label_title.Text = ad.titleStr;
        label_Body.Text = ad.DescStr;
        OKBtn.SetActive(!ad.IsAutoAD());
        AutoADBtn.SetActive(ad.IsAutoAD());
        countdown = ad is UIPanelData_AutoAD auto
            ? new AdCountdown(AutoADLabel, LocalizedText.Dialog_AutoToAd_Play, auto.m_delayInterval)
            : null;
        countdown?.Advance(0);
    }

    [Authored]
    public void Click_OKBtn()
    {
        if (TakeQuestion() is not { } ad)
            return;
        ClickCloseBtnEvent();
        AdManager.PlayAd(ad.adTag, ad.clickPlayBtnCB, ad.useIntervel, ad.adKey);
    }

    [Authored]
    public void Click_OKAuto()
    {
        if (TakeQuestion() is not { } ad)
            return;
        ClickCloseBtnEvent();
        AdManager.PlayInterstitial(ad.adTag, ad.clickPlayBtnCB, ad.useIntervel, ad.adKey);
    }

    [Authored]
    public void Click_CancelBtn()
    {
        TakeQuestion()?.clickCancelBtnCB?.Invoke();
        ClickCloseBtnEvent();
    }

    protected override void OnFrame()
    {
        if (UIManager.GetCurrentActiveUI() == this && countdown?.Advance(Session.Clock.FrameTime) == true)
            Click_OKAuto();
    }

    private UIPanelData_AD? TakeQuestion()
    {
        var open = question;
        (question, countdown) = (null, null);
        return open;
    }
}
