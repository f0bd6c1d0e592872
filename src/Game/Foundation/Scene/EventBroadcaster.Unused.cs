namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public sealed partial class EventBroadcaster<TEvent>
{
    public void ResetListeners() => listeners = [];
}
