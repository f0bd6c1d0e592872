namespace Zuvivi.Seasonal;

/// <summary>The running Friday activity: the stars toward the next reward, and the final reward.</summary>
public sealed class UIPanel_FridayActive : FridayPanel
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_FridayActivity";

    private const float FillTime = 1.5f;

    private float filledFor = FillTime;
    private float fillTarget;
    private string progressText = "";

    [Authored]
    private KitBar progressSlider { get; set; } = null!;

    [Authored]
    private KitCell rewardContaider { get; set; } = null!;

    [Authored]
    private SceneObject finalRewardContainer { get; set; } = null!;

    [Authored]
    private SceneObject finishedPicture { get; set; } = null!;

    [Authored]
    private List<SceneObject> dotLights { get; set; } = [];

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Slow);
        finalRewardContainer.OnClick(TryGetFinalReward);
    }

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        var (hasAllLevels, hasFinal, canCollect) = (Friday.IsGetAllNormallReward(), Friday.IsGetFinalReward(), Friday.CanCollect);
        countdown.Run(new TimeStamp(ExtraActivityManager.Instance.GetEndTime(ExtraActivityType.FridayActivity)));
        ShowSlider(Friday.GetCurrentLevelEarnStartNum(), Friday.GetCurrentLevelTotalStartNum());
        startGameBtn.SetClick(
            canCollect ? OnClickCollectBtn
            : hasFinal ? OnClickCloseBtn
            : OnClickStartGameBtn
        );
        startGameBtn.SetText(
            hasFinal ? LocalizedText.Get("Script/FridayActivities_2")
            : hasAllLevels ? LocalizedText.Get("Script/FridayActivities_3")
            : canCollect ? LocalizedText.Get("UI/Main/DailyTrade/Collect")
            : LocalizedText.Get("Script/BreakThrough")
        );
        rewardContaider.Object.SetActive(!hasAllLevels);
        if (!hasAllLevels && Friday.GetCurrentReward() is [var reward, ..])
        {
            rewardContaider.Show(reward.name!, reward.num > 1 ? reward.num : 0, canCollect ? KitCellState.Ready : KitCellState.ToCome);
            rewardContaider.SetClick(canCollect ? TryGetReward : null);
        }
        finalRewardContainer.SetActive(!hasFinal);
        finishedPicture.SetActive(hasFinal);
        foreach (var cell in finalRewards)
        {
            cell.SetState(hasAllLevels ? KitCellState.Ready : KitCellState.ToCome);
            cell.SetClick(hasAllLevels ? TryGetFinalReward : null);
        }
        for (int i = 0; i < dotLights.Count; i++)
            dotLights[i].SetActive(i < Friday.GetUnlockLevelNum());
    }

    public void ShowSlider(int earnNum, int totalNum)
    {
        bool isDone = Friday.IsGetAllNormallReward();
        progressText = isDone ? FridayActiveManager.DoneText : NumberText.Of($"{earnNum}/{totalNum}");
        (filledFor, fillTarget) = (isDone ? FillTime : 0, totalNum > 0 ? (float)earnNum / totalNum : 1);
        progressSlider.Show(isDone ? 1f : 0f, progressText);
    }

    public void OnClickStartGameBtn()
    {
        if (DrawnObject.GetCampZuviviPower() < FridayActiveManager.NeededPower)
            ChallengeActiveManager.ShowMessage(
                LocalizedText.Get("Dialogs/Clan_Main_UI_Create_Clan_Min_DP"),
                string.Format(
                    null,
                    LocalizedText.Get("Script/Event_Popup_Requirements_Not_Met"),
                    FridayActiveManager.NeededPower.ToThousandthString()
                )
            );
        else if (IsOverLevelMap)
            UIManager.Instance!.CloseUIPanel(this);
        else
            CommonUISystem.Instance!.mainPanel!.Event_WorldMapButtonClicked();
        QVAnalyticsHelper.FridayActiveInfo("start");
    }

    public void OnClickCollectBtn()
    {
        Friday.Collect();
        OnShowBegin();
    }

    public void TryGetReward()
    {
        if (!Friday.IsGetAllNormallReward() && Friday.CanCollect)
            OnClickCollectBtn();
    }

    public void TryGetFinalReward()
    {
        if (Friday.IsGetAllNormallReward() && Friday.CanCollect)
            OnClickCollectBtn();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (filledFor >= FillTime)
            return;
        filledFor = Math.Min(filledFor + Session.Clock.UnscaledFrameTime, FillTime);
        progressSlider.Show(fillTarget * filledFor / FillTime, progressText);
    }
}
