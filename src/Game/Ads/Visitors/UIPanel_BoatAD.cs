namespace Zuvivi.Ads;

/// <summary>Offers a sea visitor's gift for a video, and a larger one for every ten.</summary>
public sealed class UIPanel_BoatAD : PopupUIBase, IModalDialog
{
    private const string OrbLabel = "Script/RV_Progess";
    private const float CellSpacing = 160;

    private UIPanelData_BoatAD offer = null!;
    private bool canWatchAD;

    [Authored]
    private Label titleLabel { get; set; } = null!;

    [Authored]
    private KitCell[] adRewards { get; set; } = [];

    [Authored]
    private KitBar slider { get; set; } = null!;

    [Authored]
    private KitCell rewardCurrency { get; set; } = null!;

    [Authored]
    private KitButton rewardBtn { get; set; } = null!;

    [Authored]
    private SceneObject boatSprite { get; set; } = null!;

    [Authored]
    private SceneObject bottleSprite { get; set; } = null!;

    private static bool IsProgressFull => AdManager.BoatADProgressCount >= AdManager.BoatProgressGoal;

    private bool IsBottle => offer.boatType == UIPanelData_BoatAD.BoatType.Bottle;

    public override void InitPanel()
    {
        InitByDefaultFormat();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not UIPanelData_BoatAD data)
            return;
        (offer, canWatchAD) = (data, true);
        titleLabel.Text = data.titleStr;
        boatSprite.SetActive(!IsBottle);
        bottleSprite.SetActive(IsBottle);
        SetInfo();
    }

    public void SetInfo()
    {
        slider.Show(AdManager.BoatADProgressCount, AdManager.BoatProgressGoal);
        adRewards.Show(offer.normalReward, CellSpacing, KitCellState.Ready);
        rewardBtn.SetInteractable(IsProgressFull);
        rewardCurrency.Object.SetActive(offer.totalReward.Count > 0);
        if (offer.totalReward is not [var prize, ..])
            return;
        // A heap of gems is labelled with the gems in it.
        int amount =
            prize.TemplateName is "Premium_1_Root" or "Premium_2_Root" or "Premium_3_Root"
            && MatchObjectDefinition.GetDefinition(prize.TemplateName) is { } heap
                ? (int)heap.Strength
                : prize.Num;
        rewardCurrency.Show(prize.TemplateName, amount, IsProgressFull ? KitCellState.Ready : KitCellState.ToCome);
    }

    [Authored]
    public void ClickWatchADBtn()
    {
        if (!canWatchAD || !AdManager.CanShowAD_Normal(AdManager.ADTag.Default))
            return;
        AdManager.PlayAd(IsBottle ? AdManager.ADTag.BottleAD : AdManager.ADTag.BoatAD, () =>
        {
            offer.finishCB?.Invoke();
            AdManager.BoatADProgressCount++;
            canWatchAD = false;
            ClickCloseBtnEvent();
            GameRewardHelper.DropHere(GameRewardHelper.ItemsOf(offer.normalReward), OrbLabel);
        });
    }

    [Authored]
    public void ClickCollectRewardBtn()
    {
        if (!IsProgressFull || offer.totalReward.Count == 0)
            return;
        // The count lives in another store than the camp: the orb is saved first, so that a crash between the two loses nothing.
        using (QVSaveLoad.Together())
            GameRewardHelper.DropHere(GameRewardHelper.ItemsOf(offer.totalReward), OrbLabel);
        AdManager.BoatADProgressCount = 0;
        SetInfo();
    }
}
