namespace Zuvivi.Stores;

// The game itself doesn't call these.
public sealed partial class DiamondDepletePoolData
{
    public int GetTotalRate() => Groups.Sum(group => group.Rate);
}
