namespace Zuvivi.Goals;

/// <summary>The tasks of the day.</summary>
[Pending]
public sealed partial class DailyTaskMgr : SingletonClass<DailyTaskMgr>
{
    [Pending] public void ShowOrHideBtn(bool flag) { }

    public void CheckIsOpen(bool flag)
    {
    }

    [Pending] public void OnStart() { }
    [Pending] public void CheckNeedRefresh(Action? action) { }
}
