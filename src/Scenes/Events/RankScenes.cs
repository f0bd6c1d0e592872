namespace Zuvivi.Scenes;

/// <summary>The rank charts and the leaderboard of an event.</summary>
internal static class RankScenes
{
    private static readonly string[] camps =
    [
        "Owl Lane",
        "Hedgehog Hut",
        "Violet Vale",
        "Snail Trail",
        "Moss Hollow",
        "Pebble Ford",
        "Duckling Dock",
        "Ivy Steps",
        "Barley Mill",
        "Newt Island",
        "Wren Cottage",
        "Lupin Lawn",
    ];

    private static RisingOnTheChartsManager Charts => RisingOnTheChartsManager.Instance;

    [Scene("rank-chart")]
    public static void Chart() => OpenChart(250);

    [Scene("rank-chart-join")]
    public static void Join() => OpenChart(0);

    [Scene("rank-chart-tip", Backdrop.Garden)]
    public static void Tip() =>
        UIManager.Instance!.OpenUIPanel(
            "UIPanel_RisingOnTheChartsTip",
            afferentData: new UIPanel_RisingOnTheChartsTipData { CurRankType = RankType.Merge }
        );

    [Scene("rank-challenge")]
    public static void Challenge()
    {
        // The service knows no such group, so the made-up rows stay.
        Charts.SetGroupID(RankType.MergeChallenge, "scene");
        var panel = (UIPanel_MergeChallengeRankPanel)UIManager.Instance!.OpenUIPanel("UIPanel_MergeChallengeRankPanel")!;
        panel.SetMainInfo([.. Members(14).Select(RisingOnTheChartsData.ShowData.Read)]);
    }

    [Scene("rank-event")]
    public static void Leaderboard()
    {
        RunEvent(0);
        var panel = (UIPanel_EventRankMain)UIManager.Instance!.OpenUIPanel("UIPanel_EventRankMain")!;
        (string Key, string Rewards)[] table =
        [
            ("1", "gems,30"),
            ("2", "gems,20"),
            ("3", "gems,15"),
            ("4,10", "gems,10"),
            ("11,20", "gems,5"),
        ];
        panel.SetMainInfo(
            [.. Members(370).Select(EventRankPlayerData.Read)],
            [.. table.Select(static row => RankRange.Parse(row.Key, row.Rewards)!)]
        );
    }

    [Scene("rank-event-join")]
    public static void LeaderboardEntry()
    {
        RunEvent(6);
        UIManager.Instance!.OpenUIPanel("UIPanel_EventRankEnter");
    }

    // An event without a group at the service, so the made-up rows stay.
    private static void RunEvent(int score)
    {
        EventCommands.Open(EventCoinManager.Instance.currentEventName = "Clover");
        EventRecorder.SetScore("Clover", score);
    }

    private static void OpenChart(int points)
    {
        Charts.TryInitRank(RankType.ElfPower, ignoreElfPower: true);
        Charts.SetRankPoint(RankType.ElfPower, points);
        Charts.GetData(RankType.ElfPower).SetProgressRiseLevel(points > 0 ? 1 : 0);
        if (points > 0 && Charts.GetGroupID(RankType.ElfPower).Length == 0)
            Charts.RequestRankInit(RankType.ElfPower, Open, force: true);
        else
            Open();

        // A scene begins before the sign-in allows uploads.
        static void Open()
        {
            Charts.DropCallbacks();
            NewPlaterRankData_ElfPower.Instance.SendData(needNetwork: false);
            RisingOnTheChartsManager.OpenPanel_NewPlayerRank(RankType.ElfPower);
        }
    }

    private static IEnumerable<Dictionary<string, object?>> Members(int gap)
    {
        GameUtil.GetUserUid(out string own);
        return camps.Select(
            (name, i) =>
                new Dictionary<string, object?>
                {
                    ["uid"] = i == 2 ? own : $"r{i}",
                    ["name"] = name,
                    ["avatar"] = KitPortrait.NameOf(i * 5 % KitPortrait.Count + 1),
                    ["score"] = (19 - i) * gap + i * i % 7,
                    ["isRobot"] = i != 2,
                }
        );
    }
}
