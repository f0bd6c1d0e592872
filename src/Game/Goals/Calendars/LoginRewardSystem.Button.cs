namespace Zuvivi.Goals;

// The HUD button, which leads to the sign-in of the first days, and later to the calendar.
public sealed partial class LoginRewardSystem
{
    private readonly HudIcon icon = new("Btn_LogInReward", HudRow.Offers, UIPanel_MainPanel.ClickLogInReward)
    {
        IsStanding = true,
        IsUndated = true,
    };

    public void ShowOrHideBtn()
    {
        var newcomers = FreshmanRewardSystem.Instance;
        if (icon.Show(LevelDataManager.IsFirstLevelWon || !newcomers.IsFreshman || newcomers.CurrentShowDayIndex != 0) is null)
            return;
        icon.SetPip(newcomers.CheckIfShowPip());
        icon.Object!.Get<Common_IconBtn>()!.SetIconNeedNetwork(!newcomers.IsFreshman);
    }
}
