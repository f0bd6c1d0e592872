namespace Zuvivi.Player;

/// <summary>How a buff ends.</summary>
public enum BuffTimeTypeID
{
    None,
    Forever,
    TimeEnd,
    NumberOfTimes,
}
