namespace Zuvivi.Goals;

/// <summary>The first calendar of daily rewards.</summary>
public sealed partial class LoginRewardSystem : SingletonClass<LoginRewardSystem>
{
    [Pending] public bool hasShown7Day => false;
    [Pending] public bool hasShown30Day => false;
    [Pending] public bool IsTodayCollectedNormal => true;
    [Pending] public bool IsTodayCollectedAD => true;
    public Action? onClickCollectBtn { get; set; }
    [Pending] public bool NeedAutoShowPanel(bool forceShow) => false;
    [Pending] public bool CheckIfNeedUseNew() => false;

    public bool isInitData { get; set; }
    [Pending] public void LoadData() { }
}
