namespace Zuvivi.Events;

// The icon of the new-player charts, their texts and analytics.
public sealed partial class RisingOnTheChartsManager
{
    [Names(ContentKind.Picture)]
    private const string PowerPicture = "rank_icon_power";

    [Names(ContentKind.Picture)]
    private const string MergePicture = "rank_icon_merge";

    private readonly HudIcon icon;
    private RankType shownChart;

    public RisingOnTheChartsManager() => icon = new HudIcon("Icon_NewPlayerRank", HudRow.Events, () => OpenPanel_NewPlayerRank(shownChart));

    /// <summary>Set by the open chart panel, so that a claim refreshes its ladder.</summary>
    internal Action? refreshProgressReward { get; set; }

    public static string GetPicture(RankType rankType) => rankType == RankType.Merge ? MergePicture : PowerPicture;

    public static string GetTitle(RankType rankType) =>
        rankType switch
        {
            RankType.ElfPower => LocalizedText.Get("RankUI/Title/ElfPower"),
            RankType.Merge => LocalizedText.Get("RankUI/Title/Merge"),
            RankType.MergeChallenge => LocalizedText.Get("RankUI/Title/MergeChallenge"),
            _ => "",
        };

    public static string GetPreBodyTip1(RankType rankType) =>
        rankType switch
        {
            RankType.ElfPower => LocalizedText.Get("RankUI/Tip/ElfPower"),
            RankType.Merge => LocalizedText.Get("RankUI/Tip/Merge"),
            _ => "",
        };

    public static string GetPreBodyTip2() =>
        LocalizedText.Get("RankUI/Tip/Rank").Replace("{0}", UnlockRankPoint.ToThousandthString(), StringComparison.Ordinal);

    public static void OpenPanel_NewPlayerRank(RankType rankType) =>
        UIManager.Instance?.OpenUIPanel(
            "UIPanel_RisingOnTheCharts",
            afferentData: new UIPanel_RisingOnTheChartsData { CurRankType = rankType }
        );

    public void ResetMainUIIcon()
    {
        Init();
        ShowIcon();
    }

    public void OnUpdatePer1s()
    {
        if (_isInit)
            ShowIcon();
    }

    public void TrackEvent_ShowPanel(RankType rankType) =>
        Track(rankType, QVAnalyticsHelper.ActionType.PanelShow, "point", GetRankPoint(rankType));

    private void ShowIcon()
    {
        var chart = _activeRankTypes.Find(static type => type is RankType.ElfPower or RankType.Merge);
        bool wasShown = icon.Object is { Active: true };
        if (icon.Show(chart != RankType.None) is null)
            return;
        icon.Object!.Find("Sprite")!.Get<SpriteWidget>()!.SpriteName = GetPicture(chart);
        icon.CountDown(GetEndTime(chart) - TimeUtils.UtcNow);
        icon.SetPip(GetIconPipState(chart));
        shownChart = chart;
        if (!wasShown)
            Track(chart, QVAnalyticsHelper.ActionType.ButtonShow);
    }

    private void Track(RankType rankType, QVAnalyticsHelper.ActionType action, string? name = null, int value = 0)
    {
        if (rankType == RankType.None)
            return;
        var data = new Dictionary<string, string> { ["rankType"] = rankType.ToString(), ["actionType"] = action.ToString() };
        if (name is not null)
            data[name] = $"{value}";
        if (rankType == RankType.MergeChallenge)
            data["activeTheme"] = Challenge.GetTheme();
        else
            data["registerDay"] = DayText(_firstLoginDay);
        QVAnalyticsHelper.Sdk_TrackEvent("common_rank", data);
    }
}
