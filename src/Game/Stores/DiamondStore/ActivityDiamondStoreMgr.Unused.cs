namespace Zuvivi.Stores;

// The game itself doesn't call these.
public sealed partial class ActivityDiamondStoreMgr
{
    /// <summary>There is nothing to clear.</summary>
    public void ClearThis() { }
}
