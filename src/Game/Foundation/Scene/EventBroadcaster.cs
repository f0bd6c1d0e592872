/*
 * Keeps a list of callbacks per event and calls them synchronously when that event fires. An
 * object takes part by exposing a broadcaster through IListenable, and the extension methods
 * forward to it, so callers can subscribe on the object itself.
 */
namespace Zuvivi.Foundation;

/// <summary>The listeners of one object by event, called in order of subscription.</summary>
public sealed partial class EventBroadcaster<TEvent>
    where TEvent : notnull
{
    private Dictionary<TEvent, List<Action<TEvent, object?>>> listeners = [];

    public void AddListener(TEvent eventType, Action<TEvent, object?> callBack)
    {
        if (!listeners.TryGetValue(eventType, out var list))
            listeners.Add(eventType, list = []);
        // Delegates are equal when method and target match, so subscribing the same one twice
        // still gives one call per event.
        if (!list.Contains(callBack))
            list.Add(callBack);
    }

    /// <summary>
    /// An unknown event or callback is ignored. Pass an equal delegate; a lambda written anew won't
    /// match.
    /// </summary>
    public void RemoveListener(TEvent eventType, Action<TEvent, object?> callBack) =>
        listeners.GetValueOrDefault(eventType)?.Remove(callBack);

    public void FireListeners(TEvent eventType, object? optionalData = null)
    {
        // Runs over the live list, so a listener mustn't add or remove callbacks for the event
        // being fired. An exception from one listener keeps the later ones from being called.
        if (listeners.TryGetValue(eventType, out var list))
            foreach (var listener in list)
                listener(eventType, optionalData);
    }
}

/// <summary>An object whose events can be listened to.</summary>
public interface IListenable<TEvent>
    where TEvent : notnull
{
    EventBroadcaster<TEvent> Broadcaster { get; }
}

public static partial class ListenableExtensions
{
    public static void AddListener<TEvent>(this IListenable<TEvent> instance, TEvent eventType, Action<TEvent, object?> callBack)
        where TEvent : notnull => instance.Broadcaster.AddListener(eventType, callBack);

    public static void RemoveListener<TEvent>(this IListenable<TEvent> instance, TEvent eventType, Action<TEvent, object?> callBack)
        where TEvent : notnull => instance.Broadcaster.RemoveListener(eventType, callBack);

    public static void FireListeners<TEvent>(this IListenable<TEvent> instance, TEvent eventType, object? optionalData = null)
        where TEvent : notnull => instance.Broadcaster.FireListeners(eventType, optionalData);
}
