namespace Zuvivi.BattlePass;

/// <summary>How a buff ends.</summary>
public enum BuffTimeTypeID
{
    None,
    Forever,
    TimeEnd,
    NumberOfTimes,
}
