namespace Zuvivi.Events;

// What the wheel's HUD button needs.
public sealed partial class EventCoinManager
{
    [Pending] public int watchADLeftTimes => 0;

    /// <summary>Opens UIPanel_EventCoin on the Normal layer.</summary>
    [Pending] public void OpenPanel() { }
}
