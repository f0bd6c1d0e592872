namespace Zuvivi.App;

/// <summary>Hears an event: its name, and what came with it.</summary>
public delegate void EventDispatchAction(string eventType, Dictionary<string, object?>? payload);
