namespace Zuvivi.App;

// What all rooms keep in the player's record. The record itself knows none of them.
public sealed partial class Game
{
    /// <summary>Texts in the player's record that managers read and write themselves. A new feature has a recorder instead.</summary>
    internal static readonly (string Key, Action<string> Read, Func<string> Write)[] PlayerTexts =
    [
        (
            "cumulativePaymentData",
            static text => CumulativePaymentManager.Instance.ParseSaveData(text),
            static () => CumulativePaymentManager.Instance.GetSavaData()
        ),
        (
            "diamondDeplete",
            static text => DiamondDepleteManager.Instance.ParseSaveData(text),
            static () => DiamondDepleteManager.Instance.GetSavaData()
        ),
        (
            "dupeCaseDate",
            static text => QVProgressionDupeController.Instance.ParseSaveData(text),
            static () => QVProgressionDupeController.Instance.GetSaveData()
        ),
        (
            "mergeChallengeSaveData",
            static text => MergeChallengeManager.Instance.ParseSaveData(text),
            static () => MergeChallengeManager.Instance.GetSaveData()
        ),
    ];

    /// <summary>A level in which the player could go on after a new start.</summary>
    private static string? LevelToResume
    {
        get
        {
            // The start saves too. Until its first level begins, the player is where the last run ended.
            if (CurrentLevel is null && m_mostRecentLevelID.Length == 0 && GamePreviouslyExitedOnLevelID is { Length: > 0 } last)
                return last;
            return InLevelOrHome && !IsChangingScenes && !DeleteCurrentLevel && !IsActiveLevel() && !InAnEventArea
                ? CurrentLevel?.ID
                : null;
        }
    }

    /// <summary>A record of the player's current state.</summary>
    internal static SaveData_PlayerData MakePlayerRecord()
    {
        var record = new SaveData_PlayerData
        {
            m_guidCounter = DrawnObject.s_guidCounter,
            m_cap_emblems = Currencies.GetBaseCurrencyCaps(CurrencyID.Emblems),
            m_cap_stone = Currencies.GetBaseCurrencyCaps(CurrencyID.Stone),
            m_cap_premium = Currencies.GetBaseCurrencyCaps(CurrencyID.Premium),
            m_cap_energy = Currencies.GetBaseCurrencyCaps(CurrencyID.Energy),
            m_emblems = Currencies.Emblems,
            m_stone = Currencies.Stone,
            m_premium = Currencies.Premium,
            m_energy = Currencies.Energy,
            m_saveDataNextEnergyTimestamp = Currencies.s_nextEnergyTime is { } next ? new SaveData_TimeStamp(next) : null,
            m_earnedAdditionalConcurrentHarvesters = Monster.s_earnedAdditionalConcurrentHarvesters,
            m_mostRecentHomeID = m_mostRecentHomeID,
            m_unlockedAnyCamps = Level.UnlockedAnyCamps,
            m_wasSavedInLevel = LevelToResume is not null,
            m_savedInLevelID = LevelToResume ?? "",
            m_showingInfoBar = ShowingObjectInfoBar,
            m_scrollLockActive = ScrollLock_SavedState,
            m_campMergeRequiresOverlap = UI_TutorDoAction.PlayersMergeSettings.RequiresOverlap,
            m_campAllowChainReactions = UI_TutorDoAction.PlayersMergeSettings.ChainReactions,
            m_permaCostIncs = PermaCostIncManager.GetSaveDataObject(),
            m_shopSaveData = ShopSaveManager.GetSaveDataObject(),
            m_dailyQuestData = DailyQuestManager?.GetSaveDataObject(),
            m_inviteResetTimestamp = new SaveData_TimeStamp(),
            m_giftResetTimestamp = new SaveData_TimeStamp(),
            m_findFriendsResetTimestamp = new SaveData_TimeStamp(),
            m_buffAdditive = BuffImproveManager.Instance.GetSaveDataObject(),
            m_userRewardContainer = UseRewardContainer,
            m_simpleLocalSaveData = MyEasySave.GetSyncData(),
        };
        QVAlarmClockManager.OnSave(record);
        QVDailyChestsManager.OnSave(record);
        VictoryChestManager.OnSave(record);
        QVCurrencyManager.OnSave(record);
        ChallengeLevelController.OnSave(record);
        CustomSaveData.GetInstance().OnSave(record);
        return record;
    }

    /// <summary>Applies a loaded record to the game.</summary>
    internal static void ApplyPlayerRecord(SaveData_PlayerData record)
    {
        DrawnObject.s_guidCounter = record.m_guidCounter;
        Currencies.Restore(record);
        Monster.s_earnedAdditionalConcurrentHarvesters = record.m_earnedAdditionalConcurrentHarvesters;
        m_mostRecentHomeID = record.m_mostRecentHomeID;
        Level.UnlockedAnyCamps = record.m_unlockedAnyCamps;
        if (record.m_wasSavedInLevel)
            GamePreviouslyExitedOnLevelID = record.m_savedInLevelID;
        ShowingObjectInfoBar = record.m_showingInfoBar;
        ScrollLock_SavedState = record.m_scrollLockActive;
        CampMergeRequiresOverlapToInitiate = record.m_campMergeRequiresOverlap;
        CampAllowChainReactions = record.m_campAllowChainReactions;
        UseRewardContainer = record.m_userRewardContainer;
        if (record.m_permaCostIncs is { } increments)
            PermaCostIncManager.InitFromSaveData(increments);
        if (record.m_shopSaveData is { } shop)
            ShopSaveManager.InitFromSaveData(shop);
        if (record.m_buffAdditive is { } buffs)
            BuffImproveManager.Instance.InitFromSaveData(buffs);
        player = new QVPlayer();
        QVAlarmClockManager.OnLoad(record);
        QVDailyChestsManager.OnLoad(record);
        VictoryChestManager.OnLoad(record);
        QVCurrencyManager.OnLoad(record);
        ChallengeLevelController.OnLoad(record);
        int position = 0;
        try
        {
            CustomSaveData.GetInstance().OnLoad(record);
            position = 1;
            MyEasySave.ParseSyncData(record.m_simpleLocalSaveData);
            // After a restore the services still know the replaced garden's.
            if (!Player_NewData.IsRestored)
                PaidValues.MoveIntoRecord();
            ElfInfinityEnergy.Instance.Init();
            InfiniteEnergySystem.Init();
            PaymentCardListMgr.Instance.Init();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, $"[InitGameDataErr][pos]{position}");
            throw;
        }
    }
}
