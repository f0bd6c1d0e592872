namespace Zuvivi.Collections;

// The game itself doesn't call these.
public sealed partial class ElvesBookTab
{
    public int TryGetCompareNum =>
        isDiscovered ? 3
        : IsInElfManual ? 2
        : 1;
}
