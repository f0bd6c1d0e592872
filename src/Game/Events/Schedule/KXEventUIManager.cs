namespace Zuvivi.Events;

/// <summary>Buttons and markers of events.</summary>
public static partial class KXEventUIManager
{
    [Pending] public static void SetEventRankPipState(bool on) { }
    [Pending] public static void ClearEventBtns() { }
    [Pending] public static void RefreshUI() { }
    [Pending] public static void UpdateStatePerSecond() { }
    [Pending] public static void OpenProgressPanel(string eventName) { }
}
