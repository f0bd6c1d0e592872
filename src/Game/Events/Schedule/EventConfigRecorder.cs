namespace Zuvivi.Events;

/// <summary>What is kept of the player across events.</summary>
[Pending]
public static partial class EventConfigRecorder
{
    public static string GetPlayerEventTag() => "";
}
