namespace Zuvivi.Foundation;

// Members of the agreed interface that the game itself doesn't use.
public static partial class ListenableExtensions
{
    public static void ResetListeners<TEvent>(this IListenable<TEvent> instance)
        where TEvent : notnull => instance.Broadcaster.ResetListeners();
}
