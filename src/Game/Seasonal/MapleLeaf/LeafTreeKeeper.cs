namespace Zuvivi.Seasonal;

/// <summary>The tree of the leaf activity.</summary>
[Pending]
public sealed partial class LeafTreeKeeper : Singleton<LeafTreeKeeper>
{
    public void UpdateLeafActivityState()
    {
    }
}
