namespace Zuvivi.Foundation;

// The countdown's save record.
public sealed partial class Timer
{
    public Timer(SaveData_Timer data) => InitFromSaveData(data);

    public void InitFromSaveData(SaveData_Timer data)
    {
        m_timeLeft = data.m_timeLeft;
        m_originalTime = data.m_originalTime;
        if (data.m_timeRange is { } range)
            m_timeRange = new RangeF(range);
    }

    public SaveData_Timer GetSaveDataObject() =>
        new()
        {
            m_timeLeft = m_timeLeft,
            m_originalTime = m_originalTime,
            m_exists_timeRange = m_timeRange is not null,
            m_timeRange = m_timeRange?.GetSaveDataObject(),
        };
}
