namespace Zuvivi.Creatures;

// Creatures are called from the camp into a level, and go back when it ends.
public static partial class OwnedMonsterManager
{
    private const int RowsAboveBottom = 17;
    private const float LeftMargin = 5;
    private const float Margin = 10;

    /// <summary>The record of a creature of that type that is at home. It stays in the store.</summary>
    public static SaveData_DrawnObject? GetMonsterOfTypeFromHomeArea(MonsterTypeID type, bool allowMonstersThatAreCarryingSomething)
    {
        if (Known($"Tried to get monster from home area before initializing: {type}") is not { Count: > 0 } store)
            return null;
        var records = store.Values.ToList();
        // A random start, so that not always the same ones are called.
        int start = Globals.RandomInt(0, records.Count - 1);
        for (int i = 0; i < records.Count; i++)
        {
            int index = (start + i) % records.Count;
            var record = records[index];
            if (
                IsMonsterAtIndexOfTypeAndAtHome(index, type, record)
                && (allowMonstersThatAreCarryingSomething || !record.m_monsterData!.m_exists_carryObject)
            )
                return record;
        }
        return null;
    }

    public static bool IsMonsterAtIndexOfTypeAndAtHome(int index, MonsterTypeID type, SaveData_DrawnObject record) =>
        record.m_monsterData is { IsAtHome: true }
        && record.Definition is MonsterDefinition kind
        && (type == MonsterTypeID.RANDOM || type == kind.MonsterType);

    /// <summary>Sends a creature back to its home: its record moves there, and here it fades out.</summary>
    public static void UnSummon(Monster monster)
    {
        if (Known("Tried to unsummon monster before initializing") is not { } records)
            return;
        monster.m_currentLevelID = monster.m_homeLevelID;
        if (records[monster.GUID] is { m_monsterData: { } data })
            data.m_currentLevelID = data.m_homeLevelID;
        else
            UpdateMonsterData(monster);
        QVSaveLoad.SaveMonsters(GetSaveData());

        Globals.CreateFromTemplateAt("ParticleRoot_UnSummon", monster.Position3D);
        AudioManager.PlayAt(AudioManager.SFX_UnSummonZuvivi, monster.Position3D);
        FloatingText.CreateInfoText(LocalizedText.Info_ReturningToCamp, InfoTextColorID.Green, monster);
        DrawnObject.CreateMatchParticlesFor(monster);
        if (!monster.TrySetToSetToDying(DeathReasonID.UnSummoned, instakillOverride: false, k_unSummonTime))
            monster.DestroyDrawnObject(DeathReasonID.UnSummoned);
    }

    /// <summary>Creatures that only a newer game knows go home as soon as the save of their level is deleted.</summary>
    public static void SendUnknownOnesHome(string levelId)
    {
        var away = GetMonstersWithCurrentLevel(levelId).FindAll(static record => !MatchObjectDefinition.ContainsKey(record.m_templateName));
        away.ForEach(static record => record.m_monsterData!.m_currentLevelID = record.m_monsterData.m_homeLevelID);
        if (away.Count > 0)
            QVSaveLoad.SaveMonsters(GetSaveData());
    }

    /// <summary>Creatures that come without a place, as from a copy in the cloud, get one somewhere on the land.</summary>
    public static void UpdatePremiumLandMonsterPosition(SaveData_OwnedMonsters? record)
    {
        if (record is not { OwnedMonsters.Count: > 0 } || Board.Instance is not { } board)
            return;
        var land = board.m_bounds;
        float lowest = land.Min.Y + Board.MapGridToWorld(0, RowsAboveBottom).Y - Board.MapGridToWorld(0, 0).Y;
        foreach (var monster in record.OwnedMonsters.Values)
        {
            if (monster.m_exists_position && (monster.m_position.X != 0 || monster.m_position.Y != 0))
                continue;
            monster.m_position += new Vector3(
                Globals.Random(land.Min.X + LeftMargin, land.Max.X - Margin),
                Globals.Random(lowest, land.Max.Y - Margin),
                0
            );
            monster.m_exists_position = true;
        }
    }
}
