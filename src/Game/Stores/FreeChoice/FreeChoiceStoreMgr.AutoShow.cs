namespace Zuvivi.Stores;

public sealed partial class FreeChoiceStoreMgr : SingletonClass<FreeChoiceStoreMgr>
{
    [Pending] public void AutoShow(bool first) { }
}
