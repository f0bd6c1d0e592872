namespace Zuvivi.Worlds;

/// <summary>A cell of the board.</summary>
[Pending]
public sealed partial class Cell : Component, IPoolCacheObject
{
    public void OnCacheInit()
    {
    }

    public void OnCacheReuse()
    {
    }

    public void OnCacheRecycle()
    {
    }
}
