namespace Zuvivi.Events;

// What the show shop's HUD button needs.
public sealed partial class EventAdShopMgr
{
    [Pending] public bool IsTodayAllCollected() => true;

    /// <summary>Opens UIPanel_EventAdShop on the Normal layer.</summary>
    [Pending] public void OpenPanel() { }
}
