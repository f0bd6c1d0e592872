/*
 * Writes and reads the fields of the player record as a plain run of bytes without names, so
 * WriteFields and ReadFields must go through them in the same order. CurrentFormat gives the base
 * record the number of the newest layout, and WriteFields writes just that layout. ReadFields also
 * takes older ones, by skipping fields that came with a later format; these keep the value they
 * had, such as true for m_userRewardContainer in a new record. Events, gifts, invites and purple
 * stars are among the fields that are not in these bytes.
 */
namespace Zuvivi.Player;

// The forms of save files and of cloud copies.
public sealed partial class SaveData_PlayerData
{
    /// <summary>
    /// Must go up whenever WriteFields gains a field, together with a new constant below and a test
    /// in ReadFields.
    /// </summary>
    public const int Format = 22;

    // The first formats with these fields.
    private const int WithAlarms = 4;
    private const int WithChestsAndQuest = 9;
    private const int WithTimeBoost = 11;
    private const int WithCampOptions = 14;
    private const int WithCustomSave = 19;
    /// <summary>
    /// A file of format 19 has no such flag, while formats 20 and 21 are read alike, since the next
    /// constant is 22.
    /// </summary>
    private const int WithRewardContainer = 20;
    private const int WithSmallValues = 22;

    protected override int CurrentFormat => Format;

    protected override void WriteFields(QVBinaryWriter writer, bool isCompact)
    {
        writer.Write(m_guidCounter);
        writer.Write(m_cap_emblems);
        writer.Write(m_cap_stone);
        writer.Write(m_cap_premium);
        writer.Write(m_cap_energy);
        writer.Write(m_emblems);
        writer.Write(m_stone);
        writer.Write(m_premium);
        writer.Write(m_energy);
        // A missing appointment is written as one in 1970.
        writer.Write(m_saveDataNextEnergyTimestamp ?? new SaveData_TimeStamp(), isCompact);
        // From here to the end the order is the contract with ReadFields; a swap of two ints would
        // load without an error and mix up their values.
        writer.Write(m_earnedAdditionalConcurrentHarvesters);
        writer.Write(m_mostRecentHomeID);
        writer.Write(m_unlockedAnyCamps);
        writer.Write(m_wasSavedInLevel);
        // The id is there only behind a true flag, so the flag has to come first. ReadFields makes
        // the same test on the value it has just read.
        if (m_wasSavedInLevel)
            writer.Write(m_savedInLevelID);
        writer.Write(m_showingInfoBar);
        writer.Write(m_scrollLockActive);
        // A null record is written as an empty one, because no flag here tells a reader that it is
        // absent. The shop, the daily quest and the buffs are treated alike.
        writer.Write(m_permaCostIncs ?? new SaveData_PermaCostIncs(), isCompact);
        (m_shopSaveData ?? new SaveData_Shop()).Write(writer);
        writer.Write(spawnedStarGoals.Count);
        foreach (int stars in spawnedStarGoals)
            writer.Write(stars);
        writer.WriteTexts(purchasedAlarmIds);
        writer.Write(totalSleepReduction);
        writer.Write(timeOfLastDailyChest);
        writer.Write(totalDailyChestsReceived);
        writer.Write(numOfTimesPlayerEnteredCamp);
        writer.WriteRecords(victoryChestsInventory, isCompact);
        writer.Write(m_dailyQuestData ?? new SaveData_DailyQuest(), isCompact);
        writer.Write(HasReceivedFreeTimeBoost);
        writer.Write(m_campMergeRequiresOverlap);
        writer.Write(m_campAllowChainReactions);
        writer.Write(customSaveDataJson);
        (m_buffAdditive ?? new SaveData_BuffImproveManager()).Write(writer);
        writer.Write(m_userRewardContainer);
        writer.Write((m_simpleLocalSaveData ?? new QVSyncObject()).WriteToJson());
    }

    /// <summary>
    /// For a cloud copy the number is raised to at least 19: 1 becomes 19, while 20 and 22 stay.
    /// The alarms, chests, time boost, camp options and custom save are then read in any case, but
    /// the last two fields still depend on the real number.
    /// </summary>
    protected override void ReadFields(QVBinaryReader reader, int format, bool isCompact)
    {
        // A cloud copy has the fields of all formats up to the custom save, whatever its number.
        if (isCompact)
            format = Math.Max(WithCustomSave, format);
        m_guidCounter = reader.Read<ulong>();
        m_cap_emblems = reader.Read<int>();
        m_cap_stone = reader.Read<int>();
        m_cap_premium = reader.Read<int>();
        m_cap_energy = reader.Read<int>();
        m_emblems = reader.Read<int>();
        m_stone = reader.Read<int>();
        m_premium = reader.Read<int>();
        m_energy = reader.Read<int>();
        m_saveDataNextEnergyTimestamp = reader.ReadRecord<SaveData_TimeStamp>(isCompact) is { m_timestamp: > 0 } next ? next : null;
        m_earnedAdditionalConcurrentHarvesters = reader.Read<int>();
        m_mostRecentHomeID = reader.Read<string>();
        m_unlockedAnyCamps = reader.Read<bool>();
        m_wasSavedInLevel = reader.Read<bool>();
        if (m_wasSavedInLevel)
            m_savedInLevelID = reader.Read<string>();
        m_showingInfoBar = reader.Read<bool>();
        m_scrollLockActive = reader.Read<bool>();
        m_permaCostIncs = reader.ReadRecord<SaveData_PermaCostIncs>(isCompact);
        // The shop has its own format number and is read in its full form even in a cloud copy,
        // just as WriteFields wrote it.
        m_shopSaveData = new SaveData_Shop(reader);
        if (format >= WithAlarms)
        {
            for (int count = reader.ReadCount(sizeof(int)); count > 0; count--)
                spawnedStarGoals.Add(reader.Read<int>());
            reader.ReadTexts(purchasedAlarmIds);
            totalSleepReduction = reader.Read<int>();
        }
        if (format >= WithChestsAndQuest)
        {
            timeOfLastDailyChest = reader.Read<long>();
            totalDailyChestsReceived = reader.Read<int>();
            numOfTimesPlayerEnteredCamp = reader.Read<int>();
            victoryChestsInventory = reader.ReadRecords<SaveData_VictoryChest>(isCompact);
            m_dailyQuestData = reader.ReadRecord<SaveData_DailyQuest>(isCompact);
        }
        if (format >= WithTimeBoost)
            HasReceivedFreeTimeBoost = reader.Read<bool>();
        // The tuple is evaluated from left to right, so the overlap flag is read first, in the
        // order of writing.
        if (format >= WithCampOptions)
            (m_campMergeRequiresOverlap, m_campAllowChainReactions) = (reader.Read<bool>(), reader.Read<bool>());
        if (format >= WithCustomSave)
            customSaveDataJson = reader.Read<string>();
        // Has no format test, as the buffs are expected in each format. They follow whatever came
        // last: the shop in format 3, the sleep reduction in format 8, the custom save from 19 on.
        m_buffAdditive = new SaveData_BuffImproveManager(reader);
        if (format >= WithRewardContainer)
            m_userRewardContainer = reader.Read<bool>();
        if (format >= WithSmallValues)
            m_simpleLocalSaveData = new QVSyncObject(reader.Read<string>());
    }
}
