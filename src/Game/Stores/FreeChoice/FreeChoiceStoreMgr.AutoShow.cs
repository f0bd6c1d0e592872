namespace Zuvivi.Stores;

public sealed partial class FreeChoiceStoreMgr
{
    [Pending] public void AutoShow(bool first) { }
}
