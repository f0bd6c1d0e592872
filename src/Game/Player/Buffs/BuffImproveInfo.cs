namespace Zuvivi.Player;

/// <summary>One running buff.</summary>
public sealed partial class BuffImproveInfo
{
    /// <param name="value">In the table's units: 5 for 5 %.</param>
    public BuffImproveInfo(
        BuffImproveID kind,
        int value,
        BuffTimeTypeID timeType,
        int secondsFromNow,
        int count = 0,
        bool increase = false,
        string source = BuffImproveManager.BUFF_SOURCE_BATTLEPASS
    )
    {
        m_buffValue = BuffData.GetBuffDataByID(kind) is { percentage: true } ? value / 100f : value;
        (m_buffID, m_timeType, m_numberOfTimes, IsIncreate, m_sourceName) = (kind, timeType, count, increase, source);
        (m_startTime, m_endTime) = (TimeStamp.Current, new TimeStamp(secondsFromNow));
    }

    public BuffImproveInfo(SaveData_BuffImprove record)
    {
        (m_buffID, m_buffValue, m_timeType, m_numberOfTimes, m_sourceName) = (
            record.buffId,
            record.buffValue,
            record.buffType,
            record.numberOfTimes,
            record.sourceName
        );
        (m_startTime, m_endTime) = (new TimeStamp(record.startTime.m_timestamp), new TimeStamp(record.endTime.m_timestamp));
    }

    public BuffImproveID m_buffID { get; }

    /// <summary>A fraction for percentage kinds: 0.05 for 5 %.</summary>
    public float m_buffValue { get; set; }

    public BuffTimeTypeID m_timeType { get; }

    public TimeStamp m_startTime { get; }

    public TimeStamp m_endTime { get; }

    public int m_numberOfTimes { get; }

    public string m_sourceName { get; }

    /// <summary>It raises a running buff of its kind instead of joining the list.</summary>
    public bool IsIncreate { get; }

    /// <summary>Only one buff of its kind can run.</summary>
    public bool IsSingleBuff => m_buffID == BuffImproveID.Zuvivi_Reduce_Sleep_Time;

    /// <summary>The total of its kind stays below this.</summary>
    public float MaxValue =>
        m_buffID is BuffImproveID.Zuvivi_Build_Speed or BuffImproveID.Zuvivi_Move_Speed or BuffImproveID.Zuvivi_Collection_Speed ? 5 : 10;

    /// <summary>True while it runs.</summary>
    public bool CheckTimeTypeAndOver() =>
        m_timeType switch
        {
            BuffTimeTypeID.TimeEnd => m_endTime.Going,
            BuffTimeTypeID.NumberOfTimes => m_numberOfTimes > 0,
            _ => true,
        };

    public SaveData_BuffImprove GetSaveDataObject() =>
        new()
        {
            buffId = m_buffID,
            buffValue = m_buffValue,
            buffType = m_timeType,
            startTime = new(m_startTime.GetTime()),
            endTime = new(m_endTime.GetTime()),
            numberOfTimes = m_numberOfTimes,
            sourceName = m_sourceName,
        };

    public override string ToString() => FormattableString.Invariant($"{m_buffID} {m_buffValue} from {m_sourceName}");
}
