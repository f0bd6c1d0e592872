namespace Zuvivi.Foundation;

/// <summary>An event listener: it gets the event's name and payload.</summary>
public delegate void EventDispatchAction(string eventType, Dictionary<string, object?>? payload);
