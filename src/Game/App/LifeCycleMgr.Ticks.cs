namespace Zuvivi.App;

public sealed partial class LifeCycleMgr
{
    /// <summary>Starts the short countdown anew after which events tell their score.</summary>
    [Pending] public void ResetThreeSecend() { }
}
