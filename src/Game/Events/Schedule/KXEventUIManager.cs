namespace Zuvivi.Events;

/// <summary>Buttons and markers of events.</summary>
public static partial class KXEventUIManager
{
    [Pending] public static void SetEventRankPipState(bool on) { }
}
