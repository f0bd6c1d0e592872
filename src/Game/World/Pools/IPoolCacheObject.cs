namespace Zuvivi.Worlds;

/// <summary>A pooled component, with callbacks for creation, reuse and recycling.</summary>
public interface IPoolCacheObject
{
    /// <summary>Once, when it is made for the pool.</summary>
    void OnCacheInit();

    /// <summary>Each time it is handed out.</summary>
    void OnCacheReuse();

    /// <summary>Each time it comes back.</summary>
    void OnCacheRecycle();
}
