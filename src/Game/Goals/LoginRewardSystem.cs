namespace Zuvivi.Goals;

/// <summary>The first calendar of daily rewards.</summary>
public sealed partial class LoginRewardSystem : SingletonClass<LoginRewardSystem>
{
    [Pending] public bool isInitData { get; set; }
    [Pending] public void LoadData() { }
}
