namespace Zuvivi.Events;

/// <summary>Runs normal and enemy events, which have no rules beyond their ladder.</summary>
public sealed class NormalEventManager : EventManagerBase<NormalEventManager>
{
    public override bool IsEvent(string eventName) =>
        !string.IsNullOrEmpty(eventName) && KXEventManager.GetEventType(eventName) is KXEventType.normal or KXEventType.enemy;

    public override void InitEventManager(string eventName) => this.eventName = eventName;

    public override void RefreshUI() => SetMiniProgressUI();
}
