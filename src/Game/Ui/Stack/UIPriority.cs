namespace Zuvivi.Ui;

/// <summary>Whether a panel stands alone.</summary>
public enum UIPriority
{
    /// <summary>All others close when it opens.</summary>
    Unique = 0,
    Coexist = 1,
}
