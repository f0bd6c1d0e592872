namespace Zuvivi.Ads;

/// <summary>Offers a kite's parcel for a video.</summary>
public sealed class UIPanel_FlyAD : PopupUIBase, IModalDialog
{
    private const int NoAutomaticStart = 9;
    private const int CountDownSeconds = 5;
    private const float CellSpacing = 200;

    private DrawnObject? drawnObject;
    private List<RewardItem>? currentReward;
    private float? secondsLeft;
    private int shownSeconds;

    [Authored]
    private KitCell[] itemsArray { get; set; } = [];

    [Authored]
    private SpriteWidget picture { get; set; } = null!;

    [Authored]
    private Label label_CountDown { get; set; } = null!;

    [Authored]
    private Label label_Title { get; set; } = null!;

    [Authored]
    private Label label_Desc { get; set; } = null!;

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition) => drawnObject = (definition as UIPanelData_FlyAD)?.drawnObject;

    public override void OnRefresh()
    {
        picture.SpriteName = drawnObject.OrNone()?.GetTemplateName ?? WindLoot.FlyADWindLoot();
        label_Title.Text = LocalizedText.Get("Script/RV_Float_Title");
        label_Desc.Text = LocalizedText.Get("Script/RV_Float_Body");
        currentReward = FlyADSystem.Instance.CurrentData?.rewardItemsList is { } sets
            ? sets.ElementAtOrDefault(RewardIndex(sets.Count))
            : null;
        itemsArray.Show(currentReward ?? [], CellSpacing, KitCellState.Ready);
        for (int i = 0; i < Math.Min(itemsArray.Length, currentReward?.Count ?? 0); i++)
            if (currentReward![i].Num < 2)
                itemsArray[i].SetAmount("");
    }

    public override void OnShowBegin()
    {
        StopCountDown();
        if (
            NorvikSdk.GetRemoteConfigInt("ri_opt_in") != NoAutomaticStart
            && AdManager.CanShowAD_RewardedInterstitial(AdManager.ADTag.Default)
        )
            secondsLeft = CountDownSeconds;
    }

    public override void OnHideBegin() => StopCountDown();

    public override void OnRemove() => (drawnObject, currentReward) = (null, null);

    [Authored]
    public void OnWatchAdBtnClick() => Watch("reward");

    public void CompletedAD()
    {
        if (currentReward is not { } reward)
            return;
        currentReward = null;
        VideoReward.Grant(reward, "ad_fly");
        if (Game.InAHomeArea)
            FlyADSystem.OnWatchGardenADCB();
        else if (Game.InAnEventArea)
            FlyADSystem.OnWatchEventLevelADCB();
        else
            FlyADSystem.OnWatchNormalLevelADCB();
        drawnObject.OrNone()?.DestroyDrawnObject(DeathReasonID.Tapped);
        ClickCloseBtnEvent();
    }

    protected override void OnFrame()
    {
        if (secondsLeft is not { } left)
            return;
        secondsLeft = left - Session.Clock.UnscaledFrameTime;
        int seconds = (int)MathF.Ceiling(left);
        if (seconds <= 0)
            Watch("ri");
        else if (seconds != shownSeconds)
            label_CountDown.Text = LocalizedText.Dialog_AutoToAd_Play.Replace(
                "{0}",
                seconds.ToThousandthString(),
                StringComparison.Ordinal
            );
        shownSeconds = seconds;
    }

    private void Watch(string startedBy)
    {
        StopCountDown();
        if (currentReward is null || !AdManager.CanShowAD_Normal(AdManager.ADTag.Default))
            return;
        QVAnalyticsHelper.FlyADEvent_WatchAD(startedBy);
        AdManager.PlayAd(FlyADSystem.CurrentTag, CompletedAD);
    }

    private void StopCountDown() => (secondsLeft, shownSeconds, label_CountDown.Text) = (null, 0, "");

    // The kite remembers its parcel, so that opening it again draws no other.
    private int RewardIndex(int sets)
    {
        if (!drawnObject.Exists())
            return 0;
        if (drawnObject.flyADRewardIndex < 0)
            drawnObject.flyADRewardIndex = sets > 1 ? Globals.RandomInt(0, sets - 1) : 0;
        return drawnObject.flyADRewardIndex;
    }
}
