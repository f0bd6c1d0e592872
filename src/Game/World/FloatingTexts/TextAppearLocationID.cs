namespace Zuvivi.Worlds;

/// <summary>Where a text appears beside an item.</summary>
public enum TextAppearLocationID
{
    OverlapObject = 0,
    Left = 1,
    Right = 2,
    Above = 3,
    Below = 4,
}
