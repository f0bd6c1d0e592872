namespace Zuvivi.Loot;

/// <summary>How a reward is granted.</summary>
[Flags]
public enum GrantOptions
{
    None = 0,

    /// <summary>Twice as much of everything.</summary>
    Doubled = 1,

    /// <summary>Its orb flies now; others wait for a quiet moment.</summary>
    AtOnce = 2,
}
