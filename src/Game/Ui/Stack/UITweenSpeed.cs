namespace Zuvivi.Ui;

/// <summary>How a panel comes and goes.</summary>
public enum UITweenSpeed
{
    Immediate = 0,

    /// <summary>It zooms.</summary>
    Normal = 1,

    /// <summary>It slides.</summary>
    Slow = 2,

    /// <summary>The panel has motions of its own.</summary>
    Custom = 3,
}
