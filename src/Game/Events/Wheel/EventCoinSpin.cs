namespace Zuvivi.Events;

/// <summary>A spin that is paid and whose prize is still owed.</summary>
public sealed class EventCoinSpin
{
    public int slot;
    public DrawWheelType type;

    /// <summary>The coins that are paid back when the event ends before the prize arrives.</summary>
    public int refund;
}
