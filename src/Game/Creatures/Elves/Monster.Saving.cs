namespace Zuvivi.Creatures;

public partial class Monster
{
    public SaveData_Monster GetMonsterSaveDataObject() =>
        new()
        {
            m_homeLevelID = m_homeLevelID,
            m_currentLevelID = m_currentLevelID,
            m_name = FirstName,
            m_exists_carryObject = m_carryObject.Exists(),
            m_carryObject = m_carryObject.OrNone()?.GetSaveDataObject(),
            m_workCapacityLeft = m_workCapacityLeft,
        };

    /// <summary>Restores its saved state: it carries, sleeps or rests as it did.</summary>
    public void InitMonsterFromSaveData(SaveData_Monster record)
    {
        m_homeLevelID = record.m_homeLevelID;
        m_currentLevelID = record.m_currentLevelID;
        FirstName = record.m_name;
        // Its name shows only while it is selected, also when it was saved like that.
        ClearLabel();
        if (!ActiveMonsters.Contains(this))
            ActiveMonsters.Add(this);
        if (record.m_exists_carryObject && record.m_carryObject is { } carried)
        {
            if (LoadFromSave_Entity(carried, droppedFromInstanceLoot: false) is { } item)
                CarryAndDrop(item);
        }
        else if (Game.InAHomeArea && !TryGoBackHome(LoadingSleeperToHomeGuidMap, HomeEnterReasonID.Sleep))
        {
            TryGoBackHome(LoadingRelaxerToHomeGuidMap, HomeEnterReasonID.Relax);
        }
        m_workCapacityLeft = m_workCapacityInitial = record.m_workCapacityLeft;
    }

    private bool TryGoBackHome(Dictionary<ulong, ulong> homes, HomeEnterReasonID reason)
    {
        if (!homes.Remove(GUID, out ulong homeGuid))
            return false;
        if (TryGetFromGuidMap(homeGuid).OrNone() is not { } house || !house.m_homeComponent.Exists())
            return true;
        m_actionTarget = house;
        MonsterState = reason == HomeEnterReasonID.Sleep ? MonsterStateID.Sleep : MonsterStateID.Relax;
        BeingSubState_UseObjectState = BeingSubState_UseObjectStateID.UsingObject;
        house.m_homeComponent.EnterHome(this, reason, loadedFromSave: reason == HomeEnterReasonID.Sleep);
        return true;
    }
}
