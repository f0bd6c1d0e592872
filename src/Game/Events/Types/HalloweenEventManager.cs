namespace Zuvivi.Events;

/// <summary>The Halloween event.</summary>
[Pending]
public sealed partial class HalloweenEventManager : EventManagerBase<HalloweenEventManager>
{
    public override bool IsEvent(string eventName) => KXEventManager.GetEventType(eventName) == KXEventType.halloween;
    public override void InitEventManager(string eventName) => this.eventName = eventName;
    public void ResetEventRecord(string eventName) { }
    public void OnEnterLevel() { }
    public int GetItemPoint(string templateName) => 0;
    public void AddPoint(int points) { }
    public void UpdateStateInLevel() { }
    public void UpdateStatePerSecond() { }
    public void OnTapWitchHouse(DrawnObject item) { }
}
