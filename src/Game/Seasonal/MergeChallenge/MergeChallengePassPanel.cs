namespace Zuvivi.Seasonal;

/// <summary>Base of the two panels that sell the merge challenge's pass. They close when their window ends.</summary>
public abstract class MergeChallengePassPanel : PopupUIBase
{
    [Authored]
    protected PackPriceButton btn_Buy { get; set; } = null!;

    [Authored]
    protected SceneObject btn_HasBuy { get; set; } = null!;

    [Authored]
    protected KitCountdown countDown { get; set; } = null!;

    [Authored]
    protected ScrollView scrollView { get; set; } = null!;

    [Authored]
    protected Grid grid { get; set; } = null!;

    protected static MergeChallengeManager Challenge => MergeChallengeManager.Instance;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        btn_Buy.Button.SetClick(ClickBuyButton);
    }

    public override void OnShowBegin()
    {
        RewardCollectionManager.Instance.SetOffset(OFFSETCONST.LeftTop);
        countDown.Run(new TimeStamp(Challenge.currentEndTime), ClickCloseBtnEvent);
        btn_Buy.Object.SetActive(!Challenge.hasBuyVip);
        btn_HasBuy.SetActive(Challenge.hasBuyVip);
        if (!Challenge.hasBuyVip && Challenge.TrySetPackDef() is { } pass)
            btn_Buy.Show(pass);
    }

    public abstract void ClickBuyButton();
}
