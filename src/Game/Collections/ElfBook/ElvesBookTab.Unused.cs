namespace Zuvivi.Collections;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ElvesBookTab
{
    public int TryGetCompareNum => isDiscovered ? 3 : IsInElfManual ? 2 : 1;
}
