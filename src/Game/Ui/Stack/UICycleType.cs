namespace Zuvivi.Ui;

/// <summary>What happens to a closed panel.</summary>
public enum UICycleType
{
    /// <summary>It stays hidden where it is.</summary>
    Eternal = 0,

    /// <summary>It is kept for the next opening, as long as it is among the panels closed last.</summary>
    Cycle = 1,

    /// <summary>It is destroyed.</summary>
    Destory = 2,
}
