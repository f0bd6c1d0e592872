namespace Zuvivi.Cloud;

/// <summary>The quest in progress, in the daily quest's cloud document.</summary>
public sealed record JSonDailyQuestActiveInfo(
    string? id,
    string? text_key,
    int request_count,
    string? reward_id,
    string? bonus_id,
    int collected_count
);
