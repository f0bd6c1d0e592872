namespace Zuvivi.Items;

/// <summary>How long an item still lies there, if its kind doesn't last.</summary>
public sealed class Lifetime
{
    private Timer? timer;

    public bool IsCounting => timer is { Going: true };

    public void Begin(MatchObjectDefinition kind)
    {
        if (kind.LifetimeRange is { } range)
            timer = new Timer(range);
    }

    /// <returns>True when it is over.</returns>
    public bool Update(float seconds)
    {
        timer?.Update(seconds);
        return timer is { Done: true };
    }

    public void SaveTo(SaveData_DrawnObject record)
    {
        if (timer is not null)
            (record.m_exists_deathTimer, record.m_deathTimerData) = (true, timer.GetSaveDataObject());
    }

    /// <param name="kind">Null for a placeholder, which only keeps the record's time.</param>
    public void Restore(SaveData_DrawnObject record, MatchObjectDefinition? kind)
    {
        var saved = record.m_exists_deathTimer ? record.m_deathTimerData : null;
        if (kind is not null)
        {
            Begin(kind);
            if (saved is not null)
                timer?.InitFromSaveData(saved);
        }
        else if (saved is not null)
        {
            timer = new Timer(saved);
        }
    }
}
