namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class HUD_Button_Ad
{
    public void RefreshButtonRewardIcon()
    {
        if (m_templateForCurrentReward is not null)
            m_drawnButtonIcon.ShowReward(m_templateForCurrentReward);
    }
}
