namespace Zuvivi.Player;

/// <summary>The running buffs, and their totals by kind. A change of the list reaches the totals with the next autosave.</summary>
public sealed class BuffImproveManager : SingletonClass<BuffImproveManager>
{
    public const string BUFF_SOURCE_BATTLEPASS = "battlePass";

    /// <summary>Those of the pass, in a garden that came from the cloud.</summary>
    public const string BUFF_SOURCE_SERVER = "server";

    private readonly Dictionary<BuffImproveID, float> m_sceneBuff = [];
    private readonly List<BuffImproveInfo> m_BuffList = [];
    private bool isSceneBuffUpdate;

    /// <summary>What all buffs of a kind add up to, 0.05 for 5 %.</summary>
    public float GetBuffValue(BuffImproveID kind) => m_sceneBuff.GetValueOrDefault(kind);

    public bool AddBuff(BuffImproveInfo info) => info.IsIncreate ? AddToBuffValue(info) : AddBuffList(info);

    /// <summary>Raises the first running buff of the same kind; false when there is none.</summary>
    public bool AddToBuffValue(BuffImproveInfo info)
    {
        if (
            !info.CheckTimeTypeAndOver()
            || m_BuffList.Find(buff => buff.m_buffID == info.m_buffID && buff.CheckTimeTypeAndOver()) is not { } running
        )
            return false;
        running.m_buffValue = Math.Max(running.m_buffValue, info.m_buffValue);
        isSceneBuffUpdate = true;
        return true;
    }

    public bool AddBuffList(BuffImproveInfo info)
    {
        if (HasEnded(info))
            return false;
        if (info.IsSingleBuff)
        {
            // Compared with the list, since the totals can be stale.
            if (
                m_BuffList.Exists(buff =>
                    buff.m_buffID == info.m_buffID && buff.CheckTimeTypeAndOver() && buff.m_buffValue > info.m_buffValue
                )
            )
                return false;
            RemoveBuff(info.m_buffID);
        }
        m_BuffList.Add(info);
        isSceneBuffUpdate = true;
        return true;
    }

    public void RemoveBuff(BuffImproveID kind) => Remove(buff => buff.m_buffID == kind || HasEnded(buff));

    public void ClearAllBattlePassBuff()
    {
        Remove(static buff => buff.m_sourceName is BUFF_SOURCE_BATTLEPASS or BUFF_SOURCE_SERVER || HasEnded(buff));
        SaveBuffData();
    }

    public void SaveBuffData() => QVSaveLoad.SavePlayerData();

    public void AddSceneBuff(BuffImproveInfo info)
    {
        float total = GetBuffValue(info.m_buffID) + info.m_buffValue;
        if (total < info.MaxValue)
            m_sceneBuff[info.m_buffID] = total;
        else
            Session.Log.Warning($"buff value is Large!info={info}");
    }

    public void UpdateSceneBuffTimeOut()
    {
        Remove(static buff => HasEnded(buff));
        if (isSceneBuffUpdate)
            CalculateSceneBuff();
    }

    public void CalculateSceneBuff()
    {
        m_sceneBuff.Clear();
        m_BuffList.ForEach(AddSceneBuff);
        isSceneBuffUpdate = false;
    }

    public SaveData_BuffImproveManager GetSaveDataObject()
    {
        var record = new SaveData_BuffImproveManager();
        record.m_buffList.AddRange(m_BuffList.Where(static buff => !HasEnded(buff)).Select(static buff => buff.GetSaveDataObject()));
        return record;
    }

    public void InitFromSaveData(SaveData_BuffImproveManager record)
    {
        m_BuffList.Clear();
        isSceneBuffUpdate = true;
        foreach (var buff in record.m_buffList)
            AddBuffList(new BuffImproveInfo(buff));
        UpdateSceneBuffTimeOut();
    }

    // A wrong device clock must not end a buff that was paid for.
    private static bool HasEnded(BuffImproveInfo buff) =>
        !buff.CheckTimeTypeAndOver() && (buff.m_timeType != BuffTimeTypeID.TimeEnd || NetworkHelper.OnceConnectSuccess);

    private void Remove(Predicate<BuffImproveInfo> match) => isSceneBuffUpdate |= m_BuffList.RemoveAll(match) > 0;
}
