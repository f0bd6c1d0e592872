namespace Zuvivi.Events;

/// <summary>An event's wheel as its record stores it.</summary>
/// <param name="day">The day that the price and the shows left belong to.</param>
public sealed record EventCoinSaveData(
    int coinDrawTimes,
    int watchADLeftTimes,
    DateTime lastWatchADTime,
    int drawTimes,
    List<int>? drawResultList,
    List<EventCoinConfigDate>? allRewardList,
    DateTime day
);
