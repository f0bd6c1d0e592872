namespace Zuvivi.Ui;

/// <summary>Whether a panel stands alone.</summary>
public enum UIPriority
{
    Coexist = 0,
    Unique = 1,
}
