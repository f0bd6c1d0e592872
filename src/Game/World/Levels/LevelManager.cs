/*
 * Works out which places on the level map are open, and keeps the answer until the next refresh.
 * RefreshUnlockLevelData asks GetActiveLevelData what stands at each place, groups those rows by
 * page and derives the lowest, highest and next playable index. Until a refresh has run the unlock
 * properties hold their default values, so a reader needs one first; TryGetUnLockMaxLevel does it
 * by itself. The rest carries state for the map's UI and keeps two indexes in the preferences.
 */
namespace Zuvivi.Worlds;

/// <summary>Tracks which levels are unlocked, and enters them.</summary>
public sealed partial class LevelManager : Singleton<LevelManager>
{
    private const string LastLevelKey = "LastEnterLevel_LevelIndex";
    private const string LastPlayableKey = "LastEnterLevel_maxCanPlayLevelIndex";
    private const int WinsOfAChallenge = 3;

    /// <summary>The last level entered away from home.</summary>
    public LastEnterLevelInfo lastEnterLevelInfo { get; } = new();

    /// <summary>The level map shows what has opened.</summary>
    public bool isNeedPlayChooseLevelBtnTween { get; set; }

    /// <summary>What the level map still has to show as newly open.</summary>
    public List<NewUnlockUIItem> newUnlockItemList { get; } = [];

    /// <summary>The player's marker on the level map.</summary>
    public AvatarUIInfo avatarUIInfo { get; } = new();

    public int minUnlockLevelIndex { get; private set; }

    public int maxUnlockLevelIndex { get; private set; }

    public LevelData? maxLevelData { get; private set; }

    /// <summary>The first open level that isn't won; int.MaxValue when all are.</summary>
    public int maxCanPlayLevelIndex { get; private set; }

    public int minLevelPageIndex { get; private set; }

    public int maxLevelPageIndex { get; private set; }

    /// <summary>For each page of the level map what stands in its places.</summary>
    public Dictionary<int, List<LevelData>> unlockLevelDataDict_ByPageIndex { get; private set; } = [];

    public int TryGetUnLockMaxLevel()
    {
        RefreshUnlockLevelData();
        return maxUnlockLevelIndex;
    }

    /// <summary>What a place on the level map stands for now: its level, or the challenge that has taken its place.</summary>
    public LevelData? GetActiveLevelData(int levelIndex)
    {
        if (!LevelDataManager.LevelIndexInfoDict.TryGetValue(levelIndex, out var ids))
            return null;
        // A challenge holds the place while it still has wins to give. Under version 2 that is
        // until its third win: with TimesWon 2 it still stands here, with 3 the ordinary level
        // returns. Otherwise one completion ends it. An empty id means that the place has no
        // challenge.
        var row =
            ids[1].Length > 0
            && TolmiraAppConfig.CHALLENGE_LEVELS_ENABLED
            && LevelDataManager.LevelData[ids[1]] is { } challenge
            && (TolmiraAppConfig.CHALLENGE_LEVEL_VERSION_2_ACTIVE ? challenge.TimesWon < WinsOfAChallenge : !challenge.EverCompleted)
                ? challenge
                : null;
        // The lookup also writes to the shared row. For place 12, a challenge won once gets
        // "12_2", its second round, and an ordinary level gets "12".
        if (row is not null)
            row.trackEventLevelID = $"{levelIndex}_{row.TimesWon + 1}";
        else if ((row = LevelDataManager.LevelData[ids[0]]) is not null)
            row.trackEventLevelID = $"{levelIndex}";
        if (row is not null)
            row.levelIdxForTutor = levelIndex;
        return row;
    }

    /// <summary>Finds out anew which levels are open.</summary>
    public void RefreshUnlockLevelData()
    {
        try
        {
            unlockLevelDataDict_ByPageIndex = [];
            minUnlockLevelIndex = maxUnlockLevelIndex = minLevelPageIndex = maxLevelPageIndex = 1;
            maxCanPlayLevelIndex = int.MaxValue;
            foreach (var (index, ids) in LevelDataManager.LevelIndexInfoDict)
            {
                if (GetActiveLevelData(index) is not { } row)
                    continue;
                if (!unlockLevelDataDict_ByPageIndex.TryGetValue(row.LevelPageIndex, out var page))
                    unlockLevelDataDict_ByPageIndex[row.LevelPageIndex] = page = [];
                // Locked levels are added too, since the lock is tested only afterwards; whoever
                // reads the pages must check IsUnLock.
                page.Add(row);
                if (!row.IsUnLock)
                    continue;
                int at = row.LevelIndex;
                minUnlockLevelIndex = Math.Min(minUnlockLevelIndex, at);
                maxUnlockLevelIndex = Math.Max(maxUnlockLevelIndex, at);
                // A place counts as unplayed only if neither its ordinary level nor its challenge
                // was ever completed; a missing challenge doesn't stand in the way. With places 1
                // to 4 open and 1 and 2 won, the result is 3. Keeping the smallest index makes the
                // order of the dictionary irrelevant.
                if (
                    at < maxCanPlayLevelIndex
                    && LevelDataManager.LevelData[ids[0]] is { EverCompleted: false }
                    && LevelDataManager.LevelData[ids[1]] is null or { EverCompleted: false }
                )
                    maxCanPlayLevelIndex = at;
                // The maximum already includes this row, so the comparison holds only for the
                // highest open level so far. The property isn't cleared at the start of a refresh:
                // it keeps its former row until an open one replaces it.
                if (maxLevelData is null || at >= maxUnlockLevelIndex)
                    maxLevelData = row;
            }
            // One page more than the levels fill, which leaves room for the marker when the last
            // page is full.
            maxLevelPageIndex = LevelDataManager.AddComingSoonMaxPageIndex;
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "RefreshUnlockLevelData error!");
        }
    }

    public void ShowLevelPanel(ModalDialogDefinition? definition, ShowUIType showUIType) =>
        UIManager.Instance?.OpenUIPanel(
            definition ?? new ModalChooseLevelDefinition(false, "", false, true, true),
            UILayer.Popup,
            showUIType
        );

    public void ShowLevelPanel(ShowUIType showUIType) => ShowLevelPanel(null, showUIType);

    /// <summary>Stars that the level map shows places for.</summary>
    public int GetDisplayStarsNum(LevelData? levelData) =>
        levelData is null ? 0
        : levelData.IsChallenge ? WinsOfAChallenge
        : levelData.ActiveStarGoals.Count;

    public void SetLastEnterLevelIndex(int index) => Preferences.SetInt(LastLevelKey, index);

    public int GetLastEnterMaxcanPlayLevelIndex() => Preferences.GetInt(LastPlayableKey, 1);

    public void SetLastEnterMaxCanPlayLevelIndex(int index) => Preferences.SetInt(LastPlayableKey, index);

    public sealed class LastEnterLevelInfo
    {
        public string lastEnterLevelID = "";
        public int lastEnterLevelIndex;
        public ChooseLevelPageItem? lastEnterPageItem;
        public int oldStarCount;
        public int newStarCount;
    }

    public sealed class AvatarUIInfo
    {
        public bool isChange;
        public int oldMaxCanPlayLevelIndex;
        public int newMaxCanPlayLevelIndex;
        public ChooseLevelPageItem? oldChooseLevelPageItem;
        public ChooseLevelPageItem? newChooseLevelPageItem;
    }

    public sealed class NewUnlockUIItem
    {
        public LevelData? levelData;
        public ChooseLevelPageItem? chooseLevelPageItem;
    }
}
