namespace Zuvivi.Events;

/// <summary>An event of two levels that are healed together.</summary>
[Pending]
public sealed partial class TwinEventManager : EventManagerBase<TwinEventManager>
{
    public override bool IsEvent(string eventName) => KXEventManager.GetEventType(eventName) == KXEventType.twin;
    public override void InitEventManager(string eventName) => this.eventName = eventName;
    public void ResetEventRecord(string eventName) { }
    public void OnEnterLevel() { }
    public bool IsInMainLevel => false;
    public bool IsInSubLevel => false;
    public bool IsSubLevelID(string id) => false;
    public void ResetSubLevelGoals(Level level) { }
    public void UpdateState_OnUnfog(FogGroupID group, Vector3 position) { }
    public void OnSaveLevel(Level level, OrderedDictionary<string, IBinarySerialization> records, SaveData_Level record) { }
}
