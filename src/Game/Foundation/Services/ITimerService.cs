/*
 * Declares timers that are addressed by a string id, together with a remote time that has a dirty
 * flag of its own. Ids may be null, so an implementation has to cope with that, and callers must
 * check GetTimer and GetTimerIDList for null.
 */
namespace Zuvivi.Foundation;

/// <summary>Named countdowns by the server's clock.</summary>
public interface ITimerService
{
    bool isDirty { get; }

    double RemoteLastUpdatedTime { get; }

    DateTime RemoteLastUpdatedLocalTime { get; }

    double RemoteLocalTimeDelta { get; }

    /// <summary>Takes the stored timers again, in place of those in memory.</summary>
    void Reload();

    void AddTimer(TimerData? i_timerData, bool i_start);

    TimerData? GetTimer(string? i_timerID);

    void RemoveTimer(string? i_timerID);

    List<string>? GetTimerIDList();

    bool AddListener(string? i_timerID, TimerCallback? i_listenerFunction);

    /// <summary>
    /// Takes no callback, so the timer's id alone says what is removed.
    /// </summary>
    void RemoveListener(string? i_timerID);

    void RemoveAllListeners();

    bool HasListener(string? i_timerID);

    void StartTimer(string? i_timerID);

    void StopTimer(string? i_timerID);

    void UpdateRemoteTime();

    bool IsRemoteTimeDirty();

    void MarkRemoteTimeDirty();

    void MarkRemoteTimeClear();

    DateTime UtcNow();

    bool IsToday(TimeStamp? stamp);
}
