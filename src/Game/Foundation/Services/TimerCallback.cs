namespace Zuvivi.Foundation;

/// <summary>Receives a timer's id, duration, remaining time and status.</summary>
public delegate void TimerCallback(string id, double duration, double remaining, EnumTimerStatus status);
