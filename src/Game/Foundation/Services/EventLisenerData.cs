namespace Zuvivi.Foundation;

/// <summary>One listener of an event.</summary>
public sealed record EventLisenerData(string EventType, EventDispatchAction DispatchCallback, string ListenerRef, bool DispatchOnce);
