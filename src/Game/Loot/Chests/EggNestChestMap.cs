namespace Zuvivi.Loot;

/// <summary>Which chest goes with which egg nest.</summary>
public static partial class EggNestChestMap
{
    [Pending] public static void Load() { }
}
