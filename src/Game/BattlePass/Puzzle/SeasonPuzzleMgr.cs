using System.Globalization;
using System.Text.Json;

namespace Zuvivi.BattlePass;

/// <summary>The month's puzzle: six pieces, each earned by discovering a member of the pass's creature chain.</summary>
public sealed partial class SeasonPuzzleMgr : SingletonClass<SeasonPuzzleMgr>
{
    public const string SaveKey = "season_puzzle";
    public const string ConfigName = "season_puzzle";
    public const int MaxTaskAmount = 6;

    private const string PP_SeasonPuzzle_TaskState_ = "PP_SP_TS_";
    private const string PP_SeasonPuzzle_FinalRewardState = "PP_SP_FRS";
    private const string PP_SeasonPuzzle_PuzzleType = "PP_SP_PT";
    private const string MonthKey = "PP_SP_M";
    private const string LeftKey = "PP_SP_L";
    private const int PictureCount = 3;
    private const int FinalPosition = 9;
    private const int PlantCount = 5;

    private static readonly DateTime startTime = new(2023, 6, 1, 0, 0, 0, DateTimeKind.Utc);

    // Chain positions: the member to discover, and the member that the piece pays.
    private static readonly (int Discover, int Pays, int Count, string Plant)[] pieces =
    [
        (2, 1, 1, "Dreamflower_2"),
        (3, 1, 2, "Green_Tree_2"),
        (5, 1, 5, "RainbowFlower_1"),
        (7, 4, 1, "Dreamflower_5"),
        (8, 5, 1, "Green_Tree_4"),
        (9, 5, 2, "RainbowFlower_3"),
    ];

    /// <summary>The remote switch, read once per run.</summary>
    public bool IsOpen { get; private set; }

    public bool AllreadyGetConfig { get; private set; }

    private bool HasStarted => IsOpen && !TimeUtils.IsFuture(startTime);

    private static int PassMonth => MonthNumber(BattlePassActivity.Instance.Year, BattlePassActivity.Instance.MonthlyIndex);

    /// <summary>The month's chain, if it is long enough for a puzzle.</summary>
    private static DiscoveryChain? Chain =>
        BattlePassSystem.Instance?.GetAnyDefFromCurBpElfChain()?.ChainObj is { ChainSize: >= FinalPosition } chain ? chain : null;

    public void OnUpdatePer1s()
    {
        FollowPassMonth();
        RequestConfig();
        ShowOrHideBtn();
    }

    public void RequestConfig()
    {
        if (!AllreadyGetConfig)
            GameConfigs.Instance.RequestConfig(ConfigName, OnConfig);
    }

    public bool IsValid() => HasStarted && Chain is not null;

    /// <summary>The six pieces; null without a chain of nine.</summary>
    public List<UI_SeasonPuzzle_CardData>? GetCardData()
    {
        if (Chain is not { Chain: var members })
            return null;
        return
        [
            .. pieces.Select(
                (piece, index) =>
                {
                    var member = members[piece.Discover - 1]!;
                    return new UI_SeasonPuzzle_CardData
                    {
                        PuzzleIndex = index,
                        LeftIcon = member.TemplateName,
                        Desc = string.Format(CultureInfo.InvariantCulture, LocalizedText.Get("Script/seasonfragment1"), member.Name),
                        IsComplete =
                            member.m_discoveryState is DiscoveryItemStateID.JustDiscoveredAndUnlockable or DiscoveryItemStateID.Discovered,
                        IsGet = GetTaskState(index),
                        rewards = [new(members[piece.Pays - 1]!.TemplateName, piece.Count), new(piece.Plant, PlantCount)],
                    };
                }
            ),
        ];
    }

    public GiftReward GetFinalReward() => Chain is { } chain ? new(chain.Chain[FinalPosition - 1]!.TemplateName, 1) : new() { name = "" };

    public bool GetTaskState(int index) => MyEasySave.Load(TaskKey(index), false);

    public void SetTaskState(int index, bool isCollected) => MyEasySave.Save(TaskKey(index), isCollected);

    public bool GetFinalRewardState() => MyEasySave.Load(PP_SeasonPuzzle_FinalRewardState, false);

    public void SetFinalRewardState(bool isCollected) => MyEasySave.Save(PP_SeasonPuzzle_FinalRewardState, isCollected);

    public int GetPuzzleType() => Math.Clamp(MyEasySave.Load(PP_SeasonPuzzle_PuzzleType, 0), 0, PictureCount - 1);

    public void SetPuzzleType(int picture) => MyEasySave.Save(PP_SeasonPuzzle_PuzzleType, picture);

    /// <summary>Pays a piece and marks it in one save. False when it isn't waiting, as on a card left from last month.</summary>
    public bool TryCollect(int index)
    {
        if (GetCardData()?[index] is not { IsReady: true } piece)
            return false;
        using var save = QVSaveLoad.Together();
        GameRewardHelper.GrantAtHome(piece.rewards, GameRewardHelper.Tip_Event, "SeasonPuzzle");
        QVAnalyticsHelper.SeasonPuzzle("collect_normal", index.ToString(CultureInfo.InvariantCulture), piece.rewards);
        SetTaskState(index, true);
        CheckPipState(false);
        return true;
    }

    /// <summary>Pays the finished puzzle and marks it in one save.</summary>
    public bool TryCollectFinalReward(Vector3 from)
    {
        if (GetFinalRewardState() || GetCardData()?.TrueForAll(static piece => piece.IsGet) != true)
            return false;
        var reward = GetFinalReward();
        using var save = QVSaveLoad.Together();
        // The button also shows in levels, where the creature would be left behind.
        GameRewardHelper.GrantAtHome([reward], GameRewardHelper.Tip_Event, from: from);
        QVAnalyticsHelper.SeasonPuzzle("collect_final", "", [reward]);
        SetFinalRewardState(true);
        CheckPipState(true);
        return true;
    }

    /// <summary>Starts the puzzle of a new month, with another picture.</summary>
    public void ClearAll()
    {
        for (int i = 0; i < MaxTaskAmount; i++)
            SetTaskState(i, false);
        SetFinalRewardState(false);
        CheckPipState(false);
        RandomPuzzleType();
        MyEasySave.Save(MonthKey, PassMonth);
        if (UIManager.TryGetUI(PanelName, out var panel))
            panel.ClickCloseBtnEvent();
    }

    private static int MonthNumber(int year, int month) => year * 100 + month;

    private static string TaskKey(int index) => PP_SeasonPuzzle_TaskState_ + index.ToString(CultureInfo.InvariantCulture);

    /// <summary>The pass may change its month while the game loads, and is saved apart from the player record.</summary>
    public void FollowPassMonth()
    {
        if (!BattlePassActivity.Instance.IsMonthSettled || QVSaveLoad.IsHeld(SavingHold.Reloading))
            return;
        int month = MyEasySave.Load(MonthKey, 0);
        if (month == 0)
            MyEasySave.Save(MonthKey, PassMonth);
        else if (month != PassMonth)
            ChangeMonth(month);
    }

    // A month that a wrong clock has ended goes on with the pieces that were paid.
    private void ChangeMonth(int left)
    {
        string? resumed = LeftRuns.Change(LeftKey, $"{left}", GetSaveData(), $"{PassMonth}");
        ClearAll();
        if (resumed is not null)
            ParseSaveData(resumed);
    }

    private void RandomPuzzleType() =>
        SetPuzzleType(
            MyEasySave.HasKey(PP_SeasonPuzzle_PuzzleType) || MyEasySave.HasKey(MonthKey)
                ? (GetPuzzleType() + Globals.RandomInt(1, PictureCount - 1)) % PictureCount
                : Globals.RandomInt(0, PictureCount - 1)
        );

    private void OnConfig(string json)
    {
        if (json.Length == 0)
            return;
        AllreadyGetConfig = true;
        try
        {
            IsOpen = ServerUtils.GetBool(Json.ReadDict(json), "IsOpen");
        }
        catch (JsonException e)
        {
            IsOpen = false;
            RemoteValue.ReportIgnored(ConfigName, e.Message);
        }
    }
}
