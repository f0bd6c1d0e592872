namespace Zuvivi.Loot;

/// <summary>The tables of reward sets.</summary>
public static partial class RewardsDefination
{
    [Pending] public static void LoadExcel() { }
}
