/*
 * Carries player state between the running game and its saved forms. GetSaveDataObject collects it
 * from static game members, and InitGameWithLoadedPlayerData puts it back after Read or Import has
 * filled a record. The binary form is just the JSON text of the sync object, so Export and Import
 * decide what both forms contain.
 */
using System.Globalization;
using static Zuvivi.Player.SyncData_Player.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of the player. So far it keeps the item counter, the place to go on, and the small flags of all features.</summary>
[Pending]
public sealed partial class SaveData_PlayerData : ISyncObject, IBinarySerialization
{
    public ulong m_guidCounter;
    public string m_mostRecentHomeID = "";
    public bool m_wasSavedInLevel;
    public string m_savedInLevelID = "";
    public string customSaveDataJson = "";
    public bool m_userRewardContainer = true;
    public QVSyncObject? m_simpleLocalSaveData;
    public SaveData_DailyQuest? m_dailyQuestData;
    public int eventCurrencyValue;

    public static SaveData_PlayerData GetSaveDataObject()
    {
        // Without a current level the flag is false and the level ID is empty, so the flag has to
        // be tested before the ID is used.
        var record = new SaveData_PlayerData
        {
            m_guidCounter = DrawnObject.s_guidCounter,
            m_mostRecentHomeID = Game.m_mostRecentHomeID,
            m_wasSavedInLevel = Game.CurrentLevel is not null,
            m_savedInLevelID = Game.CurrentLevel?.ID ?? "",
            m_userRewardContainer = Game.UseRewardContainer,
            m_simpleLocalSaveData = MyEasySave.GetSyncData(),
        };
        // Runs once the other fields are filled, as it gets the record itself. The initializer
        // leaves customSaveDataJson empty.
        CustomSaveData.GetInstance().OnSave(record);
        return record;
    }

    /// <summary>Applies a loaded record to the game.</summary>
    public static void InitGameWithLoadedPlayerData(SaveData_PlayerData record, int subType = 1)
    {
        DrawnObject.s_guidCounter = record.m_guidCounter;
        Game.m_mostRecentHomeID = record.m_mostRecentHomeID;
        // When the flag is false, GamePreviouslyExitedOnLevelID keeps the value it had.
        if (record.m_wasSavedInLevel)
            Game.GamePreviouslyExitedOnLevelID = record.m_savedInLevelID;
        Game.UseRewardContainer = record.m_userRewardContainer;
        CustomSaveData.GetInstance().OnLoad(record);
        MyEasySave.ParseSyncData(record.m_simpleLocalSaveData);
    }

    public QVSyncObject Export()
    {
        var sync = new SyncData_Player();
        // Decimal text holds the whole ulong range exactly, while a JSON number above 2^53 can
        // lose digits in readers that use doubles.
        sync.SetValue(GuidCounter, m_guidCounter.ToString(CultureInfo.InvariantCulture));
        sync.SetValue(MostRecentHomeId, m_mostRecentHomeID);
        sync.SetValue(WasSavedInLevel, m_wasSavedInLevel);
        sync.SetValue(SavedInLevelId, m_savedInLevelID);
        sync.SetValue(SyncData_Player.CustomSave, customSaveDataJson);
        sync.SetValue(UseRewardContainer, m_userRewardContainer);
        // Nests a whole sync object under key 61. Import takes it back with GetSyncObject, and the
        // field may be null.
        sync.SetValue(SyncData_Player.KeyValueStore, m_simpleLocalSaveData);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_guidCounter = sync.GetULong(GuidCounter);
        m_mostRecentHomeID = sync.GetString(MostRecentHomeId) ?? "";
        m_wasSavedInLevel = sync.GetBool(WasSavedInLevel);
        m_savedInLevelID = sync.GetString(SavedInLevelId) ?? "";
        customSaveDataJson = sync.GetString(SyncData_Player.CustomSave) ?? "";
        // Replaces the initial true of a new record with whatever GetBool returns.
        m_userRewardContainer = sync.GetBool(UseRewardContainer);
        m_simpleLocalSaveData = sync.GetSyncObject(SyncData_Player.KeyValueStore);
    }

    public void Write(QVBinaryWriter writer) => writer.Write(Export().WriteToJson());

    /// <summary>
    /// Parses the JSON text first and then goes through Import, so a field added to Export and
    /// Import is in the binary form as well.
    /// </summary>
    public void Read(QVBinaryReader reader) => Import(new QVSyncObject(reader.Read<string>()));
}
