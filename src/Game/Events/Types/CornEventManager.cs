namespace Zuvivi.Events;

/// <summary>The corn event.</summary>
[Pending]
public sealed partial class CornEventManager : EventManagerBase<CornEventManager>
{
    public override bool IsEvent(string eventName) => KXEventManager.GetEventType(eventName) == KXEventType.corn;
    public override void InitEventManager(string eventName) => this.eventName = eventName;
    public void ResetEventRecord(string eventName) { }
    public void OnEnterLevel() { }
    public void UpdateStateInLevel() { }
    public void OnExitLevel() { }
    public void FindCornsInLevel() { }
    public void OnSaveLevel() { }
    public void OnUnlockFog(FogGroupID group, Vector3 position) { }
    public void OnCreateItemAround(DrawnObject item) { }
    public void OnTapCorn(DrawnObject item) { }
}
