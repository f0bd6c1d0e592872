namespace Zuvivi.Events;

/// <summary>The wheel that takes event coins.</summary>
public sealed partial class EventCoinManager : SingletonClass<EventCoinManager>
{
    [Pending] public void OnStart() { }
    [Pending] public void CheckNextDay() { }
    [Pending] public string currentEventName { get; set; } = "";
    [Pending] public string GetSaveData() => "";
    [Pending] public void ParseSaveData(string json) { }
    [Pending] public void ChangeEventItemName(string eventName) { }
    [Pending] public void ResetEventRecord(string eventName) { }
}
