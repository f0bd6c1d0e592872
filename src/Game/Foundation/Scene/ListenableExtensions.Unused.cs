namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public static partial class ListenableExtensions
{
    public static void ResetListeners<TEvent>(this IListenable<TEvent> instance)
        where TEvent : notnull => instance.Broadcaster.ResetListeners();
}
