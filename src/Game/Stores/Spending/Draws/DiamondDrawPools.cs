namespace Zuvivi.Stores;

/// <summary>The card pools of the new player's and the dated periods, by id.</summary>
[RemoteValue(Key)]
public sealed class DiamondDrawPools : Dictionary<string, DiamondDepletePoolData>, IRemoteValue
{
    public const string Key = "DiamondDrawPoolData_New";

    public void Check(RemoteCheck check)
    {
        foreach (var (id, pools) in this)
            check.Member(pools, id);
    }
}
