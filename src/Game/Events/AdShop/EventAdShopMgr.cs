namespace Zuvivi.Events;

/// <summary>The show shop of an event.</summary>
[Pending]
public sealed partial class EventAdShopMgr : SingletonClass<EventAdShopMgr>, IAdShop
{
    public Dictionary<string, ADShop_Task>? adShopTaskDict => null;

    public int watchADIntervelCD => 300;

    public DateTime lastWatchDateTime { get; set; }

    /// <summary>How long the current event has been played.</summary>
    [Pending] public float PlayedSeconds => 0;

    [Pending] public void CalculateDate() { }
    [Pending] public void SaveData() { }
}
