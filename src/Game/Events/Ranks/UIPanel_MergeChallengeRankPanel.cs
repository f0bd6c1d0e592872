namespace Zuvivi.Events;

/// <summary>The standings of the merge challenge: a podium, and a row with its chest for each place.</summary>
public sealed class UIPanel_MergeChallengeRankPanel : PopupUIBase
{
    private const float LongestWait = 10;

    private readonly List<UI_MergeChallengeRankPlayerInfo> playerInfoList = [];
    private Routine? waiting;

    // The standings are asked for again when a dialog over the panel closes, and then stay where they were scrolled.
    private bool isFirstList;

    [Authored]
    private SceneObject loadingPanel { get; set; } = null!;

    [Authored]
    private TweenRotation tweenRotation { get; set; } = null!;

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private Grid grid { get; set; } = null!;

    [Authored]
    private UI_RankPlayerInfo_Top[] topInfoList { get; set; } = [];

    [Authored]
    private RankRewardPopup rewardPanel { get; set; } = null!;

    private static RisingOnTheChartsManager Charts => RisingOnTheChartsManager.Instance;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    // The rows of the last opening may be those of an earlier challenge.
    public override void OnRefresh()
    {
        SetMainInfo([]);
        isFirstList = true;
    }

    public override void OnShowBegin()
    {
        HideReward();
        TryGetGroupList();
    }

    public override void OnHideBegin()
    {
        StopWaiting();
        Charts.DropCallbacks();
    }

    public void TryGetGroupList()
    {
        StopWaiting();
        loadingPanel.SetActive(true);
        tweenRotation.Restart();
        waiting = DelayInvoke.DelayDo(StopWaiting, LongestWait);
        try
        {
            Charts.FetchStandings(RankType.MergeChallenge, ShowStandings, StopWaiting);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "The challenge's standings can't be requested");
            ClickCloseBtnEvent();
        }
    }

    /// <param name="groupData">Best first.</param>
    public void SetMainInfo(List<RisingOnTheChartsData.ShowData> groupData)
    {
        foreach (var (i, top) in topInfoList.Index())
        {
            if (i < groupData.Count)
                top.SetInfo(groupData[i].name, groupData[i].avatar);
            else
                top.Clear();
        }
        grid.Fill(playerInfoList, nameof(UI_MergeChallengeRankPlayerInfo), groupData.Count, (row, i) =>
            row.SetInfo(i + 1, groupData[i].name, groupData[i].avatar, groupData[i].score, groupData[i].uid, this)
        );
    }

    public void ShowRewards(List<GoodsData> goods, SceneObject showPos) => rewardPanel.Show(goods, showPos);

    public void HideReward() => rewardPanel.Hide();

    private void ShowStandings()
    {
        if (!this.Exists())
            return;
        StopWaiting();
        if (Charts.GetGroupList(RankType.MergeChallenge) is not { Count: > 0 } standings)
        {
            Session.Log.Info("Null GroupData");
            ClickCloseBtnEvent();
            return;
        }
        SetMainInfo(standings);
        scrollView.InvalidateBounds();
        if (isFirstList)
            scrollView.ResetPosition();
        isFirstList = false;
    }

    private void StopWaiting()
    {
        DelayInvoke.StopDelayRoutine(waiting);
        if (this.Exists())
            loadingPanel.SetActive(false);
    }
}
