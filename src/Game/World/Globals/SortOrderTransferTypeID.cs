namespace Zuvivi.Worlds;

/// <summary>What becomes of sprite orders when an item moves to another sorting layer.</summary>
public enum SortOrderTransferTypeID
{
    LeaveAlone = 0,
    RemapTo1AsMinimum = 1,
    CollapseToZ = 2,
}
