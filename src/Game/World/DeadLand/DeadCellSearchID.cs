namespace Zuvivi.Worlds;

/// <summary>Which dead cells a search takes.</summary>
public enum DeadCellSearchID
{
    Any = 0,
    NeedsHealing = 1,
}
