namespace Zuvivi.Events;

/// <summary>The rules by which an event is played. The names are those of the setting "type".</summary>
public enum KXEventType
{
    normal,
    enemy,
    ship,
    twin,
    halloween,
    corn,
}
