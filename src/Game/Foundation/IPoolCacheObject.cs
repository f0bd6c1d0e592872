namespace Zuvivi.Foundation;

/// <summary>Something that is used again instead of made anew.</summary>
[Pending]
public interface IPoolCacheObject
{
    void OnCacheInit();

    void OnCacheReuse();

    void OnCacheRecycle();
}
