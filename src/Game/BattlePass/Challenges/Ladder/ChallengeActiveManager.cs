using System.Text.Json;

namespace Zuvivi.BattlePass;

/// <summary>The challenge ladder: timed levels that are played in order for tickets, within a window of the calendar.</summary>
public sealed partial class ChallengeActiveManager : SingletonClass<ChallengeActiveManager>
{
    public const string configName = "challengeActiveInfo";
    public const int MostBoughtTickets = 3;

    private const string activeLevelsDataPath = "Levels_Active";
    private const string LevelPrefix = "Level_Active_";
    private const int TicketsPerWindow = 10;
    private const int OpeningLevel = 8;

    private static readonly int[] ticketCosts = [30, 50, 100];

    // Ids, since the rows are made anew when a save is restored.
    private List<string> activeLevels = [];

    public ActiveInfo? activeInfo { get; private set; }

    public UtilState state { get; private set; } = UtilState.Close;

    /// <summary>The ladder level played last was finished.</summary>
    public bool challengeOnLevelSuccess { get; private set; }

    /// <summary>The window has begun and not ended.</summary>
    public bool IsPlayable => activeInfo is { IsStart: true };

    private static ChallengeActiveRecorder Record => ChallengeActiveRecorder.Instance;

    public static bool IsActiveLevel(string levelID) => levelID.StartsWith(LevelPrefix, StringComparison.Ordinal);

    /// <summary>Adds the table of the ladder's own levels.</summary>
    public static void TryAddActiveLevelsDataPath(ICollection<string> paths)
    {
        if (!paths.Contains(activeLevelsDataPath))
            paths.Add(activeLevelsDataPath);
    }

    public bool IsOpen() => GameUtil.IsLevelEverCompleted(OpeningLevel);

    /// <summary>A window is announced or running.</summary>
    public bool IsRunning() => activeInfo is { IsEnd: false };

    public void UpdateStatePerSecond() => ShowOrHideBtn();

    public void UpdateStateOnLevelLoad()
    {
        ShowOrHideBtn();
        if (!Game.InAHomeArea)
            return;
        RepairResults();
        RequestConfig();
    }

    public void RequestConfig()
    {
        if (IsOpen() && !IsRunning())
            GameConfigs.Instance.RequestConfig(configName, ParseConfig);
    }

    public void ParseConfig(string jsonStr) => NetworkHelper.TryExecuteWithServerTime(_ => Choose(ReadEntries(jsonStr)));

    public void LoadAssetBundles()
    {
        if (activeInfo is not { activeName: var name })
            return;
        activeLevels =
        [
            .. LevelDataManager
                .LevelData.Values.Select(static level => level.LevelID)
                .Where(id => IsActiveLevel(id) && id.Contains(name, StringComparison.Ordinal)),
        ];
        if (!QVServices.GetAssetBundleService.LoadBundlesByAssets(activeLevels))
            state = UtilState.AssetBundleFail;
        else if (activeLevels.Count > 0)
            state = UtilState.Success;
        else
            (activeInfo, state) = (null, UtilState.None);
    }

    /// <summary>A new window brings new tickets and resets the ladder to its first level.</summary>
    public void CheckActiveRecord()
    {
        if (activeInfo is not { IsEnd: false } entry || !Record.ChangeTo(entry.GetEndTimeWhenIsRun()))
            return;
        ResetLevelData();
        Record.SetTicketNum(TicketsPerWindow);
        Record.SetBuyTicketNum(0);
        Record.SetBuyTicketADTimes(0);
        VerifyActiveLevelData();
    }

    public string GetTicketNumLabelString() => NumberText.Of($"x{Record.GetTicketNum()}");

    /// <summary>Gems for the next ticket.</summary>
    public int GetTicketCost() => ticketCosts[Math.Clamp(Record.GetBuyTicketNum(), 0, ticketCosts.Length - 1)];

    /// <summary>A level that was left unfinished is free.</summary>
    public bool CanAffordTicketToEnterLevel(string levelID) =>
        LevelDataManager.LevelData[levelID] is { } level && (level.TimesExitedWithoutEnd >= 1 || Record.GetTicketNum() >= 1);

    public void ConsumeTicket(string levelID)
    {
        if (LevelDataManager.LevelData[levelID] is not { TimesExitedWithoutEnd: 0 } || Record.GetTicketNum() < 1)
            return;
        QVAnalyticsHelper.TrackSimpleEvent("ConsumeOneChallengeTicket");
        Record.SetTicketNum(Record.GetTicketNum() - 1);
    }

    private static List<ActiveInfo> ReadEntries(string json)
    {
        try
        {
            var entries = json.IsNullOrEmpty() ? null : Json.Read<ChallengeActiveConfig>(json);
            return entries is null
                ? []
                :
                [
                    .. entries
                        .Values.OfType<ActiveInfo>()
                        .Where(static entry => entry is { activeName: not null, times: { } times } && !times.Contains(null!)),
                ];
        }
        catch (JsonException e)
        {
            MyDebug.LogErrorSp(e, "The challenge ladder's configuration can't be read.");
            return [];
        }
    }

    /// <summary>Takes the entry of the highest version that is announced or running.</summary>
    public void Choose(List<ActiveInfo> entries)
    {
        if (entries.Count == 0)
            return;
        // An entry that has ended would keep out the next one of the same version.
        if (!IsRunning())
            activeInfo = null;
        foreach (var entry in entries.Where(static entry => entry is { IsOpen: true, IsEnd: false }))
            if (
                activeInfo is null
                || GameVersionHelper.Instance.CompareVersion(entry.open_version, activeInfo.open_version, CompareOption.Large)
            )
                activeInfo = entry;
        LoadAssetBundles();
        CheckActiveRecord();
        RepairResults();
        ShowOrHideBtn();
    }

    // The cloud copy holds the record with the marker, but not the results of the ladder's levels, or old ones.
    private void RepairResults()
    {
        if (IsRunning())
            VerifyActiveLevelData();
    }
}
