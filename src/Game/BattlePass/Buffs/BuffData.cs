namespace Zuvivi.BattlePass;

/// <summary>The table row of a kind of buff.</summary>
/// <param name="name">The term of its name.</param>
/// <param name="percentage">Its values are hundredths.</param>
public sealed partial record BuffData(string name, bool percentage)
{
    [Pending] public static BuffData? GetBuffDataByID(BuffImproveID kind) => null;
}
