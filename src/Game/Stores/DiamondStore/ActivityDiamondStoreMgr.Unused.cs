namespace Zuvivi.Stores;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ActivityDiamondStoreMgr
{
    /// <summary>There is nothing to clear.</summary>
    public void ClearThis()
    {
    }
}
