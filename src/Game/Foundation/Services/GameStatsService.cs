/*
 * Keeps the latest value of each stat in statMap and, on every Update, calls the callbacks that
 * callbackMap holds for that name. Increment goes through Update, so subscribers hear of it too.
 */
namespace Zuvivi.Foundation;

/// <summary>Holds the statistics and notifies their subscribers.</summary>
public sealed class GameStatsService : AbstractService, IGameStatsService, IService
{
    private readonly Dictionary<string, object> statMap = [];
    private readonly Dictionary<string, List<Action<string, object>>> callbackMap = [];

    public static IGameStatsService Instance => ServiceLocator.Find<IGameStatsService>(static () => new GameStatsService());

    /// <summary>
    /// A new callback hears nothing until the next update; one added twice is called twice.
    /// </summary>
    public void TrackStat(string? i_statKey, Action<string, object>? i_callback)
    {
        if (i_statKey.IsNullOrEmpty() || i_callback is null)
            return;
        if (!callbackMap.TryGetValue(i_statKey, out var callbacks))
            callbackMap.Add(i_statKey, callbacks = []);
        callbacks.Add(i_callback);
    }

    public void Update(string? i_statKey, object i_value)
    {
        if (i_statKey.IsNullOrEmpty())
            return;
        // Stored before the calls, so a callback that uses Increment builds on the new value. The
        // calls run over a copy, as a callback may subscribe another.
        statMap[i_statKey] = i_value;
        foreach (var callback in callbackMap.GetValueOrDefault(i_statKey)?.ToArray() ?? [])
            callback(i_statKey, i_value);
    }

    public void Increment(string? i_statKey, int i_incrementValue)
    {
        // A missing value or one that isn't an int counts as 0: 3 plus 2 gives 5, but 1.5 plus 2
        // gives 2.
        if (!i_statKey.IsNullOrEmpty())
            Update(i_statKey, (statMap.GetValueOrDefault(i_statKey) as int? ?? 0) + i_incrementValue);
    }
}
