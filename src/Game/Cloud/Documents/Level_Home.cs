namespace Zuvivi.Cloud;

/// <summary>The cloud document of the camp and its elves: as it is played, or as it was saved when the player left it.</summary>
public sealed class Level_Home : MapDocument
{
    public const string CollectionName = "level_home";

    private const string MonstersKey = "mk_monsters";

    public static Level_Home Instance => GetMessage<Level_Home>(CollectionName)!;

    public override string GetMessageName() => CollectionName;

    public override void SyncLocal()
    {
        Data = [];
        if ((RunningHome is { } camp ? camp.GetSaveDataObject() : QVSaveLoad.LoadLevelData(Level.LevelHomeID)) is not { } record)
            return;
        var message = record.GetMessage();
        message[MonstersKey] = HomeMonstersStream();
        // A camp or elves that failed to serialise must not replace the last complete ones.
        if (!message.ContainsValue(null))
            Data = message;
        is_SyncData = false;
    }

    public SaveData_Level? GetLevel() =>
        SaveData_Level.Parse(Data) is { m_boardData: not null, m_drawnObjectsData: not null } record ? record : null;

    public SaveData_OwnedMonsters? GetMonsters()
    {
        if (!Data.ContainsKey(MonstersKey))
            return ServerManager.GetServerMonsters();
        var monsters = FromStream(new SaveData_OwnedMonsters(Level.LevelHomeID), Text(MonstersKey));
        if (monsters.OwnedMonsters.Count > 0)
            OwnedMonsterManager.UpdatePremiumLandMonsterPosition(monsters);
        return monsters;
    }

    /// <summary>Adds the camp and its elves to the records of a restore. The camp's score is at least that of the summary.</summary>
    public void SaveDictionary(OrderedDictionary<string, IBinarySerialization> records)
    {
        if (GetLevel() is { } camp)
        {
            long score = Player_BaseInfo.Instance.score;
            if (score > Level.GenerationScores)
                (camp.m_currentPoints, camp.m_points_Generation) = (
                    (int)(score % Level.GenerationScores),
                    (int)(score / Level.GenerationScores)
                );
            else if (camp.m_currentPoints < score)
                (camp.m_currentPoints, camp.m_points_Generation) = ((int)score, 0);
            records[QVSaveLoad.GetLevelFileName(Level.LevelHomeID)] = camp;
        }
        ServerManager.Put(records, QVSaveLoad.MONSTERS, GetMonsters());
    }
}
