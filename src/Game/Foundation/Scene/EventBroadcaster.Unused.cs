namespace Zuvivi.Foundation;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class EventBroadcaster<TEvent>
{
    public void ResetListeners() => listeners = [];
}
