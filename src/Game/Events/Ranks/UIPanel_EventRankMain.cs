namespace Zuvivi.Events;

/// <summary>An event's leaderboard: a podium, and the group in ranges under their rewards.</summary>
public sealed class UIPanel_EventRankMain : EventRankPanel
{
    // The first four places begin a range whatever the table says.
    private const int FixedHeaders = 4;

    private readonly List<UI_RankPlayerInfo> rankPlayerInfoList = [];
    private readonly List<UI_RankInfo> rank_info = [];

    // The list is asked for again when a dialog over the panel closes, and then stays where it was scrolled.
    private bool isFirstList;

    [Authored]
    private UI_RankPlayerInfo_Top[] topPlayerList { get; set; } = [];

    [Authored]
    private SceneObject loadingPanel { get; set; } = null!;

    [Authored]
    private TweenRotation tweenRotation { get; set; } = null!;

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private Grid grid { get; set; } = null!;

    private static EventRankManager Ranks => EventRankManager.Instance;

    // The rows of the last opening may be those of another event.
    public override void OnRefresh()
    {
        SetMainInfo([], []);
        isFirstList = true;
    }

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        TryGetGroupList();
    }

    public override void OnHideBegin()
    {
        base.OnHideBegin();
        Ranks.DropCallbacks();
    }

    public void TryGetGroupList()
    {
        loadingPanel.SetActive(Ranks.HasLeaderboard);
        tweenRotation.Restart();
        try
        {
            if (Ranks.GetGroupID().Length == 0)
                Ranks.RequestTryGetGroup(AskForList, HideLoading);
            else
                AskForList();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "The leaderboard can't be requested");
            ClickCloseBtnEvent();
        }
    }

    /// <param name="members">Best first.</param>
    public void SetMainInfo(List<EventRankPlayerData> members, List<RankRange> ranges)
    {
        foreach (var (i, top) in topPlayerList.Index())
        {
            if (i < members.Count)
                top.SetInfo(members[i].name, members[i].avatar);
            else
                top.Clear();
        }
        int[] starts =
        [
            .. Enumerable.Range(1, members.Count).Where(rank => rank <= FixedHeaders || ranges.Exists(range => range.Last == rank - 1)),
        ];
        var order = new Dictionary<SceneObject, float>();
        grid.Order = null;
        grid.Fill(rank_info, nameof(UI_RankInfo), starts.Length, (header, i) =>
        {
            header.SetInfo(starts[i], ranges.Find(range => range.Contains(starts[i])));
            order[header.Object] = starts[i] - 0.5f;
        });
        grid.Fill(rankPlayerInfoList, nameof(UI_RankPlayerInfo), members.Count, (row, i) =>
        {
            row.SetInfo(i + 1, members[i].name, members[i].avatar, members[i].score, members[i].uid, members[i].isRobot);
            order[row.Object] = i + 1;
        });
        grid.Order = (one, other) => order.GetValueOrDefault(one).CompareTo(order.GetValueOrDefault(other));
        grid.Reposition();
    }

    private void AskForList() => Ranks.RequestGetGroupList(Ranks.GetGroupID(), ShowList, HideLoading);

    private void ShowList()
    {
        if (!this.Exists())
            return;
        HideLoading();
        SetMainInfo(Ranks.GroupList, Ranks.GetRankRanges());
        scrollView.InvalidateBounds();
        if (isFirstList)
            scrollView.ResetPosition();
        isFirstList = false;
    }

    private void HideLoading()
    {
        if (this.Exists())
            loadingPanel.SetActive(false);
    }
}
