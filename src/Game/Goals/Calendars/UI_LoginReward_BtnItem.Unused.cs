namespace Zuvivi.Goals;

// The game itself doesn't call these.
public sealed partial class UI_LoginReward_BtnItem
{
    /// <summary>Collects today's gift. The template has no button for it.</summary>
    public void ReceiveBtnClick() => Object.GetAbove<UIPanel_LoginReward_New>()?.ClickCollectBtn();
}
