namespace Zuvivi.Events;

// The collection book of an event.
public static partial class EventRecorder
{
    /// <summary>Stores <see cref="DiscoveryManager.GetEventDictionaryData"/>; entering the event hands it to <see cref="DiscoveryManager.EnterEvent"/>.</summary>
    [Pending] public static void SetEventDiscoveryData(string eventName) { }
}
