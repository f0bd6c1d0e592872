namespace Zuvivi.Events;

// The spin of the wheel that hasn't paid yet.
public sealed partial class EventRecorder
{
    private const string OpenSpinKey = "eventCoinOpenSpin";

    public static EventCoinSpin? GetOpenSpin(string eventName) =>
        GetData(eventName, OpenSpinKey).Length > 0 && GetJson<EventCoinSpin>(eventName, OpenSpinKey) is { refund: > 0 } spin ? spin : null;

    public static void SetOpenSpin(string eventName, EventCoinSpin spin) => SetData(eventName, OpenSpinKey, Json.Write(spin));

    public static void ClearOpenSpin(string eventName) => GetDict(eventName).Remove(OpenSpinKey);
}
