namespace Zuvivi.Persistence;

// One record at a time, each under its own file id.
public static partial class QVSaveLoad
{
    /// <summary>
    /// Saves the player. While a level is played, this waits for the level's next frame and includes the level: alone, the record would
    /// hold coins that still lie on the saved board. What must be on the disk at once goes into <see cref="Together"/>.
    /// </summary>
    public static void SavePlayerData()
    {
        if (IsOutdated)
            return;
        if (Batch.Depth == 0 && !Game.IsChangingScenes && LevelInPlay is { } level)
            level.SaveInNextFrame();
        else
            SavePlayerData(SaveData_PlayerData.GetSaveDataObject());
    }

    public static void SavePlayerData(SaveData_PlayerData record) => Save(record, PLAYER);

    public static SaveData_PlayerData? LoadPlayerData() => Load<SaveData_PlayerData>(PLAYER);

    public static void SaveMonsters(SaveData_OwnedMonsters record) => Save(record, MONSTERS);

    public static SaveData_OwnedMonsters? LoadMonsters() => Load<SaveData_OwnedMonsters>(MONSTERS);

    public static SaveData_ObjectDefState? LoadObjectStates() => Load<SaveData_ObjectDefState>(OBJECT_STATES);

    public static void SaveMetrics(SaveData_InnerMetrics record) => Save(record, METRICS);

    public static SaveData_InnerMetrics? LoadMetrics() => Load<SaveData_InnerMetrics>(METRICS);

    public static void SaveSettings(SaveData_Settings record) => Save(record, SETTINGS);

    public static SaveData_Settings? LoadSettings() => Load<SaveData_Settings>(SETTINGS);

    public static void SaveTutorial(SaveData_Tutorial record) => Save(record, TUTORIAL);

    public static SaveData_Tutorial? LoadTutorial() => Load<SaveData_Tutorial>(TUTORIAL);

    public static void SaveBringHomeData(SaveData_BringHome record) => Save(record, BRING_HOME);

    public static SaveData_BringHome? LoadBringHomeData() => Load<SaveData_BringHome>(BRING_HOME);

    public static void ClearBringHomeData() => ClearGameData(BRING_HOME);

    public static void SaveBringEventLevel(SaveData_BringEventLevel record) => Save(record, BringEventLevel);

    public static SaveData_BringEventLevel? LoadBringEventLevelData() => Load<SaveData_BringEventLevel>(BringEventLevel);

    public static void SaveHomeRewardListData(SaveData_HomeRewardList record) => Save(record, HomeRewardList);

    public static SaveData_HomeRewardList? LoadHomeRewardListData() => Load<SaveData_HomeRewardList>(HomeRewardList);

    public static void SaveZuviviBook(SaveData_ElvesBook record) => Save(record, ZUVIVI_BOOK);

    public static SaveData_ElvesBook? LoadZuviviBook() => Load<SaveData_ElvesBook>(ZUVIVI_BOOK);

    public static void SaveBattlePassActivity(SaveData_BattlePassActivity record) => Save(record, Activity_BattlePass);

    public static SaveData_BattlePassActivity? LoadBattlePassActivity() => Load<SaveData_BattlePassActivity>(Activity_BattlePass);

    public static void SaveLoginReward(SaveData_LoginReward record) => Save(record, Activity_SignInReward);

    public static SaveData_LoginReward? LoadLoginReward() => Load<SaveData_LoginReward>(Activity_SignInReward);

    public static void SaveADShop(SaveData_ADShop record) => Save(record, Activity_ADShop);

    public static SaveData_ADShop? LoadADShop() => Load<SaveData_ADShop>(Activity_ADShop);

    public static void SaveChestRoomADChest(SaveData_ChestRoom_ADChest record) => Save(record, Activity_ChestRoomADChest);

    public static SaveData_ChestRoom_ADChest? LoadChestRoomADChest() => Load<SaveData_ChestRoom_ADChest>(Activity_ChestRoomADChest);

    /// <summary>Reading the record hands the counts to the purchase history; nobody needs the record itself.</summary>
    public static void LoadPurchaseHistory() => PurchaseHistoryManager.Init(Load<SaveData_PurchaseHistory>(PURCHASE_HISTORY));

    public static void SaveHomeStats(string levelId, SaveData_HomeStats record) => Save(record, GetCampStatsFileName(levelId));

    public static SaveData_HomeStats? LoadHomeStats(string levelId) => Load<SaveData_HomeStats>(GetCampStatsFileName(levelId));

    public static void SaveUserModalPlayer(SaveData_UserModalPlayer? record)
    {
        if (record is not null)
            Save(record, UserModalPlayer);
    }

    public static SaveData_UserModalPlayer? LoadUserModalPlayer() => Load<SaveData_UserModalPlayer>(UserModalPlayer);

    public static void SetLocalUserAction(SaveData_UserActions record) => Save(record, User_Action_Data);

    public static SaveData_UserActions? GetLocalUserAction() => Load<SaveData_UserActions>(User_Action_Data);

    public static void SaveLevelData(SaveData_Level record, string levelId) => Save(record, GetLevelFileName(levelId));

    /// <summary>A saved level, also under the level's old name.</summary>
    public static SaveData_Level? LoadLevelData(string levelId)
    {
        var record = Load<SaveData_Level>(GetLevelFileName(levelId))
            ?? Load<SaveData_Level>(GetLevelFileName(UGameFileNames.Instance.GetOldName(levelId)));
        if (record?.m_boardData is { } board && (board.m_cellsData is null || board.m_fogMapData is null))
            MyDebug.LogErrorSp("LoadLevelData SaveData_Level Read error!levelId: " + levelId);
        return record;
    }

    public static void SaveLevelStats(SaveData_LevelStats record, string levelId) => Save(record, GetLevelStatsFileName(levelId));

    public static SaveData_LevelStats? LoadLevelStats(string levelId) =>
        Load<SaveData_LevelStats>(GetLevelStatsFileName(levelId))
        ?? Load<SaveData_LevelStats>(GetLevelStatsFileName(UGameFileNames.Instance.GetOldName(levelId)));

    /// <summary>The version of the map that a level was saved on; 0 for a level without a save in the database.</summary>
    public static SaveData_LevelVersion? LoadLevelVersion(string levelId) =>
        QVSyncManager.IsEnabled
            ? new SaveData_LevelVersion { version = LoadLevelData(levelId)?.m_mapVersion ?? 0 }
            : Load<SaveData_LevelVersion>(GetLevelFileName(levelId));

    public static void ClearLevelData(string levelId) => ClearGameData(GetLevelFileName(levelId));
}
