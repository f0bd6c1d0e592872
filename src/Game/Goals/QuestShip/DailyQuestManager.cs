namespace Zuvivi.Goals;

/// <summary>The quest ship's wishes: one at a time, each for some items of one kind from the camp.</summary>
public sealed partial class DailyQuestManager
{
    [Names(ContentKind.Item)]
    public const string ShipTemplate = "Zevi_Ship";

    private readonly List<DailyQuestData> allData = [];
    private readonly Dictionary<string, DailyQuestData> dataById = [];
    private readonly ExcelTextDatabase excelData;
    private readonly SaveData_DailyQuest? saveData;
    private bool hasSendEvent;

    /// <param name="lazyLoading">Reads nothing until its routine has run.</param>
    public DailyQuestManager(ExcelTextDatabase sheet, SaveData_DailyQuest? record = null, bool lazyLoading = false)
    {
        (excelData, saveData) = (sheet, record);
        if (!lazyLoading)
            Load();
    }

    public static IReadOnlyList<string> QUEST_TEXT_KEYS { get; } =
    [.. Enumerable.Range(1, 10).Select(static n => $"Daily_Quest_Giver_Intro_{n:00}")];

    public DailyQuest quest { get; private set; } = new() { hasFeature = TolmiraAppConfig.DAILY_QUEST_ENABLED };

    /// <summary>The panel that the last tap on the ship opened.</summary>
    public PopupUIBase? dailyQuestPanel { get; private set; }

    /// <summary>False while the weekly panel is closing.</summary>
    public bool CanPanelShow { get; set; } = true;

    public bool HasQuest => quest.activeQuestInfo is not null;

    private DailyQuestActiveInfo Active => quest.activeQuestInfo ?? throw new InvalidOperationException("The ship has no active quest.");
    private bool IsWeekly => quest.isStartNewVerion;
    private bool IsOpenQuest => HasQuest && !IsCompleted();

    public static bool CanEnable() => LevelDataManager.LevelData["Level_1_1"] is { EverCompleted: true };

    public static MatchObjectDefinition? GetItemDefinition(string id) => MatchObjectDefinition.GetDefinition(id);

    public static DrawnObject? GetShip() => DrawnObject.GetDefObject(ShipTemplate)?.Find(static ship => !ship.IsIcon);

    public static bool IsVisible() => GetShip() is not null;

    public System.Collections.IEnumerator LoadDataIEnumerator()
    {
        if (saveData is not null)
            Load();
        yield break;
    }

    public SaveData_DailyQuest GetSaveDataObject() => quest.ToRecord();

    public DailyQuestData? GetQuestData(string id) => dataById.GetValueOrDefault(id);

    public bool IsEnabled() => quest.isEnabled;

    public void Enable() => quest.isEnabled = true;

    public bool IsCompleted() => GetCollectedItemCount() >= Active.requestedItemCount;

    /// <summary>What is still to be handed in. Items on their way to the ship are handed in already.</summary>
    public int GetRemainingItemCount() => Active.requestedItemCount - Active.collectedItemCount;

    /// <summary>What has arrived at the ship.</summary>
    public int GetCollectedItemCount() => Active.collectedItemCount - itemsInFlight;

    public int GetRequestItemCount() => Active.requestedItemCount;

    public int GetRewardItemCount() => Active.rewardItemCount;

    public string GetQuestText() => "Script/" + Active.questTextKey;

    public string GetRequestItemTemplate() => Active.requestedItemId;

    public string GetRewardItemTemplate() => Active.rewardedItemId;

    public MatchObjectDefinition? GetRequestedItemDefinition() => GetItemDefinition(Active.requestedItemId);

    public MatchObjectDefinition? GetRewardItemDefinition() => GetItemDefinition(Active.rewardedItemId);

    public string GetRequestedItemName() => GetRequestedItemDefinition()?.Name ?? "";

    public int GetBonusChance() => (int)MathF.Round(Active.bonusChance);

    public int GetNumOfHelp() => quest.numOfQuestsCompleted;

    public bool GetShipState() => IsWeekly || HasQuest;

    public bool ShouldShowNotLookedIndicator() => !quest.playerHasLookedAtQuest && IsOpenQuest;

    public bool ShouldShowProgressIndicator() => quest.playerHasLookedAtQuest && IsOpenQuest;

    public bool ShouldShowCollectItemsButton() => IsOpenQuest && GetCountOfRequestedItemAvailableInCamp() > 0;

    /// <summary>The running quest asks for exactly this item.</summary>
    public bool IsRequested(MatchObjectDefinition definition) => HasQuest && GetRequestedItemDefinition() == definition;

    /// <summary>Adds what the cloud copy leaves out, from the quest's table row. A quest without a row is dropped.</summary>
    public void FillFromQuestData(SaveData_DailyQuest record)
    {
        if (GetQuestData(record.questId) is not { } row)
        {
            record.hasActiveQuest = false;
            return;
        }
        (record.requestedItemId, record.rewardItemCount) = (row.requestedItemId, row.rewardItemCount);
        (record.bonusItemCount, record.bonusChance) = (row.bonusItemCount, row.bonusChance * 100);
    }

    public void OnEnterCamp(bool hasNoShip)
    {
        CheckNewVersion();
        quest.numOfTimesPlayerEnteredCamp++;
        itemsInFlight = 0;
        if (!IsEnabled() && !CanEnable())
            return;
        bool isDue = !IsEnabled() || ShouldRefresh();
        Enable();
        // A purchase that was cut short is delivered at a later start, before any panel has registered the pack.
        SetPackDef();
        if (hasNoShip)
            SpawnShip();
        SendShowIcon();
        if (!isDue || IsRewardOwed)
            return;
        SendRefresh(ChooseNewQuest(false), isAutoRefresh: true);
        Component_TimedShopMenu.GenerateItemsForSmartTimedShop();
    }

    public static void SpawnShip()
    {
        if (DrawnObject.Create(ShipTemplate) is not { } ship)
            return;
        ship.SetRootPosition(CoordinateHelper.ZeviSpawnPoint);
        ship.Get<Component_DailyQuest_Ship>()!.SpawnAnimation();
    }

    /// <summary>Starts the next quest when it is due: at a new day, and when the ship's countdown ends.</summary>
    public void TryRefresh()
    {
        if (!IsWeekly)
            quest.lastRefreshTime = LastRefresh;
        if (!IsEnabled() || !ShouldRefresh() || IsRewardOwed)
            return;
        // The weekly panel stays open and shows the new quest.
        if (dailyQuestPanel.OrNone() is Modal_DailyQuest)
            ClosePanel();
        ChooseNewQuest(false);
    }

    /// <param name="check">In the weekly mode nothing changes unless a quest is due.</param>
    public DailyQuestActiveInfo? ChooseNewQuest(bool check)
    {
        if (check && IsWeekly && !ShouldRefresh() || allData.Count == 0)
            return null;
        if (HasQuest)
            quest.previousQuestId = Active.questId;
        CheckNewVersion();
        if (IsNewBp())
            RollPassOver();
        int levelsWon = LevelDataManager.GetNumLevelsWon();
        var pool = allData.FindAll(row => row.levelRange.Contains(levelsWon) && !row.outOfWeekBP);
        if (pool.Count >= 2)
            pool.RemoveAll(row => row.questId == quest.previousQuestId);
        pool.RemoveAll(row => quest.completeIds.Contains(row.questId));
        (quest.lastRefreshTime, quest.playerHasLookedAtQuest, itemsInFlight) = (TimeUtils.UtcNow, false, 0);
        return quest.activeQuestInfo = DailyQuestActiveInfo.Draw(GetRandomQuest(pool) ?? allData[0]);
    }

    /// <summary>A row by weight; null when the pool has no weight.</summary>
    public static DailyQuestData? GetRandomQuest(List<DailyQuestData> pool) => WeightedDraw.From(pool, static row => row.weight);

    public void OnTap()
    {
        if (!IsWeekly)
            dailyQuestPanel = Modal_DailyQuest.Show();
        else if (CanPanelShow)
            dailyQuestPanel = UIManager.Instance?.OpenUIPanel(UIPanel_BattlePass_Weekly.Panel);
    }

    /// <summary>Opens the classic mode's popup. In the weekly mode it would promise a rucksack that is never paid.</summary>
    public void ShowClassicPopup()
    {
        if (!IsWeekly)
            OnTap();
    }

    public void OnQuestPopupOpen()
    {
        quest.playerHasLookedAtQuest = true;
        QVAnalyticsHelper.DailyQuestInfo("show_panel", quest.activeQuestInfo?.questId);
    }

    /// <summary>Reports a new quest; nothing when none was chosen.</summary>
    public static void SendRefresh(DailyQuestActiveInfo? chosen, bool isAutoRefresh, bool isWatchAD = false, int costGem = 0)
    {
        if (chosen is not null)
            QVAnalyticsHelper.BPWeeklyVault_Refresh(
                isAutoRefresh,
                $"{chosen.requestedItemId},{chosen.requestedItemCount}",
                isWatchAD,
                costGem
            );
    }

    private void SendShowIcon()
    {
        if (!hasSendEvent)
            QVAnalyticsHelper.DailyQuestInfo("show_icon", quest.activeQuestInfo?.questId);
        hasSendEvent = true;
    }

    private bool ClosePanel()
    {
        if (dailyQuestPanel.OrNone() is not { isShowUI: true } panel)
            return false;
        panel.ClickCloseBtnEvent();
        return true;
    }

    private void Load()
    {
        if (saveData is not null)
            quest = DailyQuest.Restore(saveData);
        allData.Clear();
        dataById.Clear();
        foreach (var data in excelData.Rows.Select(static row => new DailyQuestData(row)))
            if (dataById.TryAdd(data.questId, data))
                allData.Add(data);
        LoadRewardExcel();
    }
}
