namespace Zuvivi.Goals;

/// <summary>The calendar of daily rewards.</summary>
public sealed partial class LoginRewardSystem_New : SingletonClass<LoginRewardSystem_New>
{
    [Pending] public bool IsEmpty => true;

    [Pending] public void CheckIfNextDay() { }
    [Pending] public void RequestConfig() { }
}
