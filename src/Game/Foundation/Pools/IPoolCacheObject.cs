namespace Zuvivi.Foundation;

/// <summary>A component that is kept for reuse and hears of it.</summary>
public interface IPoolCacheObject
{
    /// <summary>Once, when it is made for the pool.</summary>
    void OnCacheInit();

    /// <summary>Each time it is handed out.</summary>
    void OnCacheReuse();

    /// <summary>Each time it comes back.</summary>
    void OnCacheRecycle();
}
