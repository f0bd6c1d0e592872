namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class HUD_Button_Ad
{
    public void RefreshButtonRewardIcon()
    {
        if (m_templateForCurrentReward is not null)
            m_drawnButtonIcon.ShowReward(m_templateForCurrentReward);
    }
}
