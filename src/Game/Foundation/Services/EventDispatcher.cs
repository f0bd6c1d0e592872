namespace Zuvivi.Foundation;

/// <summary>The framework's events by name. The newest listener is called first.</summary>
public static class EventDispatcher
{
    private static Dictionary<string, List<EventLisenerData>> eventBinderMap => Session.Of<State>().Listeners;

    /// <summary>Adds a listener and returns the id by which it can be removed; null when nothing was added.</summary>
    public static string? AddEventListener(string? name, EventDispatchAction? callback, bool dispatchOnce = false)
    {
        if (name.IsNullOrEmpty() || callback is null)
            return null;
        string id = Guid.NewGuid().ToString();
        if (!eventBinderMap.TryGetValue(name, out var list))
            eventBinderMap.Add(name, list = []);
        list.Add(new EventLisenerData(name, callback, id, dispatchOnce));
        return id;
    }

    public static void RemoveEventListener(string? name, string? id) => Remove(name, listener => listener.ListenerRef == id);

    /// <summary>Removes the oldest listener with that callback.</summary>
    public static void RemoveEventListener(string? name, EventDispatchAction? callback) =>
        Remove(name, listener => listener.DispatchCallback == callback);

    public static void DispatchEvent(string? name, Dictionary<string, object?>? payload = null)
    {
        if (name.IsNullOrEmpty() || !eventBinderMap.TryGetValue(name, out var list))
            return;
        // A listener added during dispatch gets the next event; one removed during dispatch isn't called.
        foreach (var listener in list.AsEnumerable().Reverse().ToArray())
        {
            if (!list.Contains(listener))
                continue;
            listener.DispatchCallback(listener.EventType, payload);
            if (listener.DispatchOnce)
                RemoveEventListener(listener.EventType, listener.DispatchCallback);
        }
    }

    public static int EventListenerCountByType(string? name) =>
        !name.IsNullOrEmpty() && eventBinderMap.TryGetValue(name, out var list) ? list.Count : 0;

    private static void Remove(string? name, Predicate<EventLisenerData> which)
    {
        if (name.IsNullOrEmpty() || !eventBinderMap.TryGetValue(name, out var list))
            return;
        int index = list.FindIndex(which);
        if (index >= 0)
            list.RemoveAt(index);
    }

    private sealed class State
    {
        public readonly Dictionary<string, List<EventLisenerData>> Listeners = [];
    }
}
