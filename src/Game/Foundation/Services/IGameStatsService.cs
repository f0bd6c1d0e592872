/*
 * Lets code publish values by name and be called back when one is set or incremented.
 */
namespace Zuvivi.Foundation;

/// <summary>Observable values by name.</summary>
public interface IGameStatsService
{
    void TrackStat(string? i_statKey, Action<string, object>? i_callback);

    void Update(string? i_statKey, object i_value);

    void Increment(string? i_statKey, int i_incrementValue);
}
