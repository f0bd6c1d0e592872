namespace Zuvivi.Events;

/// <summary>The lucky bags of an event.</summary>
public sealed partial class EventLuckyBagManager : SingletonClass<EventLuckyBagManager>
{
    /// <summary>The time until the next free bag.</summary>
    [Pending] public TimeSpan GetCountDownTimeSpan() => TimeSpan.MaxValue;

    /// <summary>Opens UIPanel_EventLuckyBag on the Popup layer.</summary>
    [Pending] public void OpenPanel() { }
}
