namespace Zuvivi.Events;

// The icon of the new-player charts, their texts and analytics.
public sealed partial class RisingOnTheChartsManager
{
    [Names(ContentKind.Template)] private const string IconTemplate = "Icon_NewPlayerRank";
    [Names(ContentKind.Picture)] private const string PowerPicture = "rank_icon_power";
    [Names(ContentKind.Picture)] private const string MergePicture = "rank_icon_merge";

    private Icon_Common? _icon_newPlayer;

    /// <summary>Set by the open chart panel, so that a claim refreshes its ladder.</summary>
    internal Action? refreshProgressReward { get; set; }

    private static Grid? IconGrid => CommonUISystem.Instance?.mainPanel.OrNone()?.leftBotContainerGrid_InHome_01;

    public static string GetPicture(RankType rankType) => rankType == RankType.Merge ? MergePicture : PowerPicture;

    public static string GetTitle(RankType rankType) => rankType switch
    {
        RankType.ElfPower => LocalizedText.Get("RankUI/Title/ElfPower"),
        RankType.Merge => LocalizedText.Get("RankUI/Title/Merge"),
        RankType.MergeChallenge => LocalizedText.Get("RankUI/Title/MergeChallenge"),
        _ => "",
    };

    public static string GetPreBodyTip1(RankType rankType) => rankType switch
    {
        RankType.ElfPower => LocalizedText.Get("RankUI/Tip/ElfPower"),
        RankType.Merge => LocalizedText.Get("RankUI/Tip/Merge"),
        _ => "",
    };

    public static string GetPreBodyTip2() => LocalizedText.Get("RankUI/Tip/Rank").Replace("{0}", $"{UnlockRankPoint}", StringComparison.Ordinal);

    public static void OpenPanel_NewPlayerRank(RankType rankType) =>
        UIManager.Instance?.OpenUIPanel("UIPanel_RisingOnTheCharts", afferentData: new UIPanel_RisingOnTheChartsData { CurRankType = rankType });

    public void ResetMainUIIcon()
    {
        Init();
        _icon_newPlayer.OrNone()?.SetParentState(Game.InAHomeArea);
        IconGrid?.Reposition();
    }

    public void TrackEvent_ShowPanel(RankType rankType) => Track(rankType, QVAnalyticsHelper.ActionType.PanelShow, "point", GetRankPoint(rankType));

    private void TryCreateIcon_NewPlayer(RankType rankType)
    {
        if (rankType is not (RankType.ElfPower or RankType.Merge))
            return;
        if (IconGrid is not { } grid)
        {
            MyDebug.LogErrorSp($"{IconTemplate} has no place to be created in");
            return;
        }
        var icon = _icon_newPlayer.OrNone() ?? UIPoolManager.Instance!.Spawn(IconTemplate, grid.Object)!.Find("Icon")!.Get<Icon_Common>()!;
        var holder = icon.Object.Parent!;
        _icon_newPlayer = icon;
        icon.Object.Find("Sprite")!.Get<SpriteWidget>()!.SpriteName = GetPicture(rankType);
        icon.SetInfo(grid, new Icon_CommonData
        {
            MainBtnAction = () => OpenPanel_NewPlayerRank(rankType),
            GetEndTime = () => GetEndTime(rankType),
            GetPipState = () => GetIconPipState(rankType),
            CheckEndFunc = () => !GetRankState(rankType),
            EnabledAction = () => Track(rankType, QVAnalyticsHelper.ActionType.ButtonShow),
            DestroyAction = () => holder.OrNone()?.Destroy(),
        });
        icon.SetParentState(Game.InAHomeArea);
        grid.Reposition();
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
