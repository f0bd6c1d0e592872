namespace Zuvivi.Worlds;

/// <summary>Which sound of a bundle is next.</summary>
public enum BundlePlayTypeID
{
    Sequential = 0,
    Random = 1,
    BasedOnItemLevel = 2,
}
