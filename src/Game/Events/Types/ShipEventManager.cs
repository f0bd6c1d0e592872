namespace Zuvivi.Events;

/// <summary>The ship event.</summary>
[Pending]
public sealed partial class ShipEventManager : EventManagerBase<ShipEventManager>
{
    public override bool IsEvent(string eventName) => KXEventManager.GetEventType(eventName) == KXEventType.ship;
    public override void InitEventManager(string eventName) => this.eventName = eventName;
    public void ResetEventRecord(string eventName) { }
    public void OnEnterLevel() { }
    public int GetItemPoint(string templateName) => 0;
    public void AddPoint(int points) { }
    public void UpdateStateInLevel() { }
    public void OnExitLevel() { }
}
