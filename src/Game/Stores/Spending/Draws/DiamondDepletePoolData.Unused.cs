namespace Zuvivi.Stores;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class DiamondDepletePoolData
{
    public int GetTotalRate() => Groups.Sum(group => group.Rate);
}
