using static Zuvivi.Events.RisingOnTheChartsManager;

namespace Zuvivi.Events;

/// <summary>A new-player chart: the standings, or how to join them, above the ladder of stage rewards.</summary>
public sealed class UIPanel_RisingOnTheCharts : PopupUIBase
{
    private const int RowsInSight = 7;
    private const float LongestWait = 3;

    // Where the first stage stands on the bar, and the distance between two.
    private const float FirstMark = 0.12f;
    private const float MarkDistance = 0.22f;

    private readonly List<UI_RankItemCard> _rankItemList = [];
    private readonly List<KitCell> _progressRewardList = [];
    private RankType _curRankType;
    private bool _hasRequestRankList;
    private Routine? waiting;
    private List<RisingOnTheChartsData.ShowData>? shownStandings;

    [Authored]
    private Label _title { get; set; } = null!;

    [Authored]
    private UI_TimeCount _timeCount { get; set; } = null!;

    [Authored]
    private SpriteWidget _picture { get; set; } = null!;

    [Authored]
    private Label _rankShow { get; set; } = null!;

    [Authored]
    private UI_CommonSlider _slider { get; set; } = null!;

    [Authored]
    private Grid _progressRewardGrid { get; set; } = null!;

    [Authored]
    private SceneObject _preMainArea { get; set; } = null!;

    [Authored]
    private UI_CommonSlider _preMainSlider { get; set; } = null!;

    [Authored]
    private Label _preTip1 { get; set; } = null!;

    [Authored]
    private Label _preTip2 { get; set; } = null!;

    [Authored]
    private SceneObject _mainArea { get; set; } = null!;

    [Authored]
    private ScrollView _mainScrollView { get; set; } = null!;

    [Authored]
    private Grid _mainGrid { get; set; } = null!;

    [Authored]
    private RecycledList _wrapContent { get; set; } = null!;

    [Authored]
    private RankRewardPopup _chestRewardGroup { get; set; } = null!;

    [Authored]
    private SceneObject _waitMask { get; set; } = null!;

    private static RisingOnTheChartsManager Charts => RisingOnTheChartsManager.Instance;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow, UIMultiOpenType.OnlyOne, UICycleType.Destory);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        _wrapContent.Enabled = false;
        _wrapContent.Fill = (row, _, realIndex) => FillRow(row.Get<UI_RankItemCard>()!, Math.Abs(realIndex));
    }

    public override void InitFromAfferentData(PopupUIBaseData data)
    {
        if (data is UIPanel_RisingOnTheChartsData chart)
            _curRankType = chart.CurRankType;
        if (_curRankType == RankType.None)
            MyDebug.LogErrorSp("反思一下为什么！");
        Charts.TrackEvent_ShowPanel(_curRankType);
    }

    public override void OnRefresh()
    {
        _title.Text = GetTitle(_curRankType);
        _picture.SpriteName = GetPicture(_curRankType);
    }

    public override void OnShowBegin()
    {
        int points = Charts.GetRankPoint(_curRankType);
        _preMainArea.SetActive(points < UnlockRankPoint);
        _mainArea.SetActive(points >= UnlockRankPoint);
        if (points < UnlockRankPoint)
        {
            _preMainSlider.SetSlider(points, UnlockRankPoint);
            (_preTip1.Text, _preTip2.Text) = (GetPreBodyTip1(_curRankType), GetPreBodyTip2());
        }
        else
        {
            // The list stays where it was scrolled when a dialog over the panel closes.
            if (shownStandings != Charts.GetGroupList(_curRankType))
                CreateRankItemGroup();
            RequestStandings();
        }
        Charts.refreshProgressReward = RefreshProgressRewardGroup;
        RefreshProgressRewardGroup();
        _chestRewardGroup.Hide();
        LifeCycleMgr.Instance.RegisterEvent(ActionType.PerOneSecond, OnUpdate, true);
    }

    public override void OnHideBegin()
    {
        _chestRewardGroup.Hide();
        _waitMask.SetActive(false);
        StopListening();
    }

    public void SetInfo(RankType type)
    {
        if (type != _curRankType)
            return;
        StopWaiting();
        CreateRankItemGroup();
    }

    public void RefreshProgressRewardGroup()
    {
        if (Charts.GetProgressInfoList(_curRankType) is not { Count: > 0 } stages)
            return;
        int claimed = Charts.GetProgressRiseLevel(_curRankType);
        int points = Charts.GetRankPoint(_curRankType);
        int reached = Charts.GetProgressActualLevel(_curRankType, out int next, out int last);
        float part = (float)(points - last) / Math.Max(1, next - last);
        _slider.SetSlider(
            reached == stages.Count ? 1
                : reached == 0 ? part * FirstMark
                : FirstMark + (reached - 1 + part) * MarkDistance,
            NumberText.Of($"{points}/{next}")
        );
        _progressRewardGrid.Fill(_progressRewardList, "Rank_StageCell", stages.Count, (cell, i) =>
        {
            var state =
                i < claimed ? KitCellState.Claimed
                : i < reached ? KitCellState.Ready
                : KitCellState.ToCome;
            cell.Show(stages[i].Reward.goodsName!, stages[i].Reward.goodsCount, state);
            cell.SetClick(state == KitCellState.Ready ? () => Charts.ClaimProgressReward(_curRankType, byMail: false) : null);
            cell.Object.Find("Score")!.Get<Label>()!.Text = stages[i].Score.ToThousandthString();
        });
    }

    public void OnUpdate()
    {
        var left = Charts.GetEndTime(_curRankType) - TimeUtils.UtcNow;
        if (left <= TimeSpan.Zero)
            ClickCloseBtnEvent();
        else
            _timeCount.SetTimeStr($"{LocalizedText.Get("Script/Event_Scavenge_Left")}    {UIUtil.GetFormatTime(left).SpaceUnits()}");
    }

    protected override void OnDestroyed()
    {
        StopListening();
        base.OnDestroyed();
    }

    private static void Event_ClickRankItem(RisingOnTheChartsData.ShowData standing) =>
        UIManager.Show(
            standing.IsSelf ? new ProfileModalDefinition() : new(true, standing.uid ?? "", standing.name ?? "", standing.avatar ?? ""),
            UILayer.Normal
        );

    private void RequestStandings()
    {
        if (_hasRequestRankList)
            return;
        _hasRequestRankList = true;
        Charts.GetRankListComplete += SetInfo;
        Charts.FetchStandings(_curRankType, null, null);
        _waitMask.SetActive(Charts.GetGroupList(_curRankType).Count == 0);
        waiting = DelayInvoke.DelayDo(StopWaiting, LongestWait);
    }

    private void StopWaiting()
    {
        Charts.GetRankListComplete -= SetInfo;
        _waitMask.SetActive(false);
    }

    private void StopListening()
    {
        DelayInvoke.StopDelayRoutine(waiting);
        Charts.GetRankListComplete -= SetInfo;
        Charts.refreshProgressReward -= RefreshProgressRewardGroup;
        LifeCycleMgr.Instance.UnRegisterEvent(ActionType.PerOneSecond, OnUpdate);
    }

    private void CreateRankItemGroup()
    {
        _rankShow.Text = "";
        if (Charts.GetGroupList(_curRankType) is not { Count: > 0 } standings)
            return;
        shownStandings = standings;
        _rankShow.Text = $"{standings.Find(static standing => standing.IsSelf)?.Rank}";
        (_wrapContent.MinIndex, _wrapContent.MaxIndex) = (1 - standings.Count, 0);
        _mainGrid.Fill(_rankItemList, nameof(UI_RankItemCard), Math.Min(RowsInSight, standings.Count), FillRow);
        _mainScrollView.InvalidateBounds();
        _mainScrollView.ResetPosition();
        _wrapContent.Enabled = standings.Count >= RowsInSight;
    }

    private void FillRow(UI_RankItemCard row, int index)
    {
        if (Charts.GetGroupList(_curRankType).ElementAtOrDefault(index) is not { } standing)
            return;
        row.SetBaseInfo(standing, Event_ClickRankItem);
        row.SetNewPlayerRankChest(standing, Charts.GetRankHasReward(_curRankType, standing.Rank), Event_ClickRankItemChest);
    }

    private void Event_ClickRankItemChest(int rank, SceneObject chest)
    {
        if (_chestRewardGroup.IsOpenAt(chest))
            _chestRewardGroup.Hide();
        else
            _chestRewardGroup.Show(Charts.GetRankReward(_curRankType, rank) ?? [], chest);
    }
}
