namespace Zuvivi.Goals;

public static partial class InfiniteEnergySystem
{
    [Pending] public static void AddInfiniteEnergyOneTime(int seconds) { }
}
