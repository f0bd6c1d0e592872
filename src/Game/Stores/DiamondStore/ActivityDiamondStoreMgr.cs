namespace Zuvivi.Stores;

/// <summary>The store that sells for gems.</summary>
public sealed partial class ActivityDiamondStoreMgr : SingletonClass<ActivityDiamondStoreMgr>
{
    [Pending] public void OnStart() { }
}
