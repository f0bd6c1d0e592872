/*
 * Asks the player to confirm a price, with an optional picture and an optional video button.
 * SetInfo fills the panel and stores the callbacks; TryConfirm runs the confirm callback and asks
 * to close, TryWatchAD closes only if told to, and OnRemove reports the closing. So the close
 * callback isn't a sign of refusal: it runs on removal after a confirmation as well.
 */
namespace Zuvivi.Ui;

/// <summary>Confirms a price, and may offer a video instead. The caller charges.</summary>
public sealed class UIPanel_GenericConfirmPurchase : PopupUIBase
{
    private Action? closeCallBack;
    private Action? confirmCallBack;
    private CurrencyID currency = CurrencyID.Premium;

    [Authored]
    private Label titleLabel { get; set; } = null!;

    [Authored]
    private Label bodyLabel_Full { get; set; } = null!;

    [Authored]
    private Label bodyLabel_Short { get; set; } = null!;

    [Authored]
    private KitIcon icon { get; set; } = null!;

    [Authored]
    private KitPrice btn_Confirm { get; set; } = null!;

    [Authored]
    private KitButton btn_AD { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void SetInfo(GenericConfirmPuchaseData data)
    {
        bool hasIcon = !data.iconName.IsNullOrEmpty();
        titleLabel.Text = data.header;
        // Both labels get the text, but just one shows: the short one when there is an icon, the
        // full one without.
        bodyLabel_Full.Text = bodyLabel_Short.Text = data.body;
        bodyLabel_Full.Object.SetActive(!hasIcon);
        bodyLabel_Short.Object.SetActive(hasIcon);
        icon.Object.SetActive(hasIcon);
        if (hasIcon)
            icon.ShowReward(data.iconName!);
        (confirmCallBack, closeCallBack) = (data.confirmCallBack, data.closeCallBack);
        // An unlisted name keeps the field's value: Premium at first, or what an earlier call set.
        currency = data.currencySpriteName switch
        {
            "Coin" => CurrencyID.Emblems,
            "Stone" => CurrencyID.Stone,
            "Gem" => CurrencyID.Premium,
            _ => currency,
        };
        if (data.mainBtnColor is ColorType.green or ColorType.blue)
            btn_Confirm.Button.SetColor(data.mainBtnColor == ColorType.green ? KitButtonColor.Green : KitButtonColor.Blue);
        btn_Confirm.Show(currency, data.currencyCost);
        btn_AD.Object.SetActive(data.canWatchAD);
        btn_AD.SetClick(() => TryWatchAD(data.adtag, data.watchADCallBack, data.closePanelAfterAD));
        // The grid is laid out again because the video button may just have been shown or hidden.
        btn_AD.Object.Parent!.Get<Grid>()!.Reposition();
    }

    [Authored]
    public void TryConfirm()
    {
        // Taken out of the field before it runs, so a second press can't confirm twice.
        var confirm = confirmCallBack;
        confirmCallBack = null;
        confirm?.Invoke();
        ClickCloseBtnEvent();
    }

    /// <summary>
    /// The callback passed to PlayAd does the rest: first the caller's action, then the closing if
    /// asked for. This path doesn't run confirmCallBack.
    /// </summary>
    public void TryWatchAD(AdManager.ADTag adtag, Action? watchADCallback, bool closePanel) => AdManager.PlayAd(adtag, () =>
        {
            watchADCallback?.Invoke();
            if (closePanel)
                ClickCloseBtnEvent();
        });

    // Not at the end of the hide tween: that also runs when another panel only covers this one.
    public override void OnRemove()
    {
        var closed = closeCallBack;
        (closeCallBack, confirmCallBack) = (null, null);
        closed?.Invoke();
    }
}
