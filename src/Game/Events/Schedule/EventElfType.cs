namespace Zuvivi.Events;

/// <summary>The two weekly events: one from Monday to Thursday, one from Friday to Sunday.</summary>
public enum EventElfType
{
    Animal,
    Princess,
}
