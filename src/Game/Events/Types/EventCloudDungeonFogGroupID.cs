namespace Zuvivi.Events;

/// <summary>The fog groups of a ship event, by the point level that sails to them.</summary>
public enum EventCloudDungeonFogGroupID
{
    Event_A,
    Event_B,
    Event_C,
    Event_D,
    Event_E,
    Event_F,
    Event_G,
    Event_H,
    Event_I,
    Event_J,
}
