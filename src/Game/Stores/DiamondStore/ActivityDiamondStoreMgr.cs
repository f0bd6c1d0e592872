namespace Zuvivi.Stores;

/// <summary>The store that sells for gems.</summary>
public sealed partial class ActivityDiamondStoreMgr : SingletonClass<ActivityDiamondStoreMgr>
{
    [Pending] public void OnStart() { }
    [Pending] public bool CheckActivityIsOpen() => false;
    [Pending] public bool HasFree() => false;
    [Pending] public void AutoShow(bool first) { }
}
