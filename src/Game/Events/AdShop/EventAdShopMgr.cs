namespace Zuvivi.Events;

/// <summary>The ad shop of the event being played. Each event has counters of its own.</summary>
public sealed class EventAdShopMgr : AdShopBase<EventAdShopMgr>
{
    /// <summary>The event that the loaded counters belong to.</summary>
    private string loadedEvent = "";

    /// <summary>How long the current event has been played.</summary>
    public float PlayedSeconds => EventRecorder.GetPlaySecond(KXEventManager.GetCurrentEventNameInLevel());

    public void OpenPanel() => UIManager.Instance!.OpenUIPanel(UIPanel_EventAdShop.Panel);

    public bool IsTodayAllCollected()
    {
        FollowEvent();
        return AreAllUsedUp;
    }

    public override void RefreshData(bool forceUpdate)
    {
        FollowEvent();
        base.RefreshData(forceUpdate);
    }

    protected override void Load(bool forceUpdate)
    {
        if (!Since.IsInDoubt)
            base.Load(forceUpdate);
        else
            (adShopTaskDict, isInitData) = ([], false);
    }

    /// <summary>Resets the gift counters for a new run of an event.</summary>
    public void ResetEventRecord(string eventName)
    {
        EventRecorder.SetEventAdShopInfo(eventName, "");
        isInitData &= eventName != loadedEvent;
    }

    protected override Dictionary<string, ADShop_Task> ReadTable() => RemoteConfig.Instance.TryGetEventADShopDict;

    protected override SaveData_ADShop? ReadRecord()
    {
        if (EventRecorder.GetEventAdShopInfo(loadedEvent) is not { Length: > 0 } text)
            return null;
        if (!QVSyncObject.TryRead(text, out var tree))
        {
            MyDebug.LogErrorSp($"The saved show shop of {loadedEvent} can't be read.");
            UnreadableSaves.Keep($"{EventRecorder.recordKey}_EventAdShopInfo", text);
            return null;
        }
        var record = new SaveData_ADShop();
        record.Import(tree);
        return record;
    }

    protected override void WriteRecord(SaveData_ADShop record) =>
        EventRecorder.SetEventAdShopInfo(loadedEvent, record.Export().WriteToJson());

    private void FollowEvent()
    {
        string eventName = KXEventManager.GetCurrentEventNameInLevel();
        if (eventName != loadedEvent)
            (loadedEvent, isInitData) = (eventName, false);
    }
}
