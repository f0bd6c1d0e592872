namespace Zuvivi.Ui;

/// <summary>How fast a panel comes and goes.</summary>
public enum UITweenSpeed
{
    Normal = 0,
    Fast = 1,
    Slow = 2,
}
