namespace Zuvivi.Events;

public static partial class EventRecorder
{
    [Pending] public static int GetScore(string eventName) => 0;
    [Pending] public static void SetScore(string eventName, int score) { }
}
