namespace Zuvivi.Events;

/// <summary>The wheel that takes event coins.</summary>
public sealed partial class EventCoinManager : SingletonClass<EventCoinManager>
{
    [Pending] public void OnStart() { }
    [Pending] public void CheckNextDay() { }
}
