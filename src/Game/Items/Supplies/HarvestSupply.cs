namespace Zuvivi.Items;

/// <summary>How often creatures can still gather from an item, and its rest after each time.</summary>
public sealed class HarvestSupply
{
    private Timer? rest;

    public int Left { get; private set; }

    /// <summary>How many there were when it was new; -1 for what never runs out.</summary>
    public int Full { get; private set; } = -1;

    public bool IsResting => rest is { Going: true };

    public void Begin(MatchObjectDefinition kind)
    {
        if (kind.HarvestIsExhaustible)
            Left = Full = kind.HarvestCharges;
    }

    public void Update(float seconds)
    {
        if (rest is { Going: true } timer)
            timer.Update(seconds);
    }

    public void Take(MatchObjectDefinition kind)
    {
        if (kind.HarvestTimeoutSeconds > 0)
            (rest ??= new Timer()).Set(kind.HarvestTimeoutSeconds);
        if (kind.HarvestIsExhaustible)
            Left--;
    }

    public void SaveTo(SaveData_DrawnObject record) => (record.m_harvestChargesLeft, record.m_startingHarvestCharges) = (Left, Full);

    /// <param name="kind">Null for a placeholder, which only keeps the record's numbers.</param>
    public void Restore(SaveData_DrawnObject record, MatchObjectDefinition? kind)
    {
        if (kind is { HarvestIsExhaustible: false })
            return;
        if (record.m_exists_harvestCharges)
            (Left, Full) = (record.m_harvestChargesLeft, record.m_startingHarvestCharges);
        else if (kind is not null)
            Begin(kind);
    }
}
