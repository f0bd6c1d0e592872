namespace Zuvivi.Ui;

/// <summary>How far the player is from a reward.</summary>
public enum KitCellState
{
    ToCome,
    Ready,
    Claimed,
    Locked,

    /// <summary>Not discovered yet: only its silhouette shows.</summary>
    Unknown,
}
