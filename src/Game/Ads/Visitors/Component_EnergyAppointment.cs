using System.Globalization;

namespace Zuvivi.Ads;

/// <summary>Beside the energy bar: credits the energy that came with time, and counts down to the next point.</summary>
public sealed partial class Component_EnergyAppointment : Component
{
    private readonly Timer m_secondTimer = new(1f);
    private bool m_firstUpdate;

    [Authored]
    public Label? m_labelTime { get; set; }

    [Authored(Optional = true)]
    public Label? m_labelFull { get; set; }

    /// <summary>Offers a point for a video.</summary>
    [Authored]
    public SceneObject? m_RewardAdBtn { get; set; }

    private static bool MayShowAd => AdManager.CanShowAD_RewardedInterstitial(AdManager.ADTag.Energy);

    public static bool JustifyEnergyCapacity() => Currencies.IsFull(CurrencyID.Energy);

    protected override void OnEnabled() => m_firstUpdate = false;

    protected override void OnFrame()
    {
        if (Game.GameState != GameStateID.InLevel)
            return;
        if (InfiniteEnergySystem.IsInInfiniteTime)
        {
            UpdateInfiniteEnergy();
            return;
        }
        if (!m_firstUpdate)
        {
            FirstUpdate();
            return;
        }
        if (!m_secondTimer.IsUpdateDone(Session.Clock.FrameTime))
            return;
        m_secondTimer.Reset();
        UpdateCountdown();
        UpdateEnergyLabel();
    }

    protected override void OnAppPause(bool paused)
    {
        if (!paused && Game.GameState == GameStateID.InLevel)
            UpdateCountdown();
    }

    private void FirstUpdate()
    {
        m_firstUpdate = true;
        UpdateCountdown();
        UpdateEnergyLabel();
        if (m_RewardAdBtn.Exists())
            UiEvents.Of(m_RewardAdBtn).SetClick(OnClickRewardADButton);
    }

    // Each second, since a date that was in doubt may have been confirmed.
    private void UpdateCountdown()
    {
        Currencies.UpdateEnergyFromAppointment();
        m_labelTime.SetText(ClockText(TimeSpan.FromSeconds(Currencies.s_nextEnergyTime?.SecondsLeft ?? 0)));
    }

    private static string ClockText(TimeSpan left) =>
        left <= TimeSpan.Zero ? ""
        : left.TotalHours >= 1 ? UIUtil.GetFormatTime_BySecond_TwoUnit(left).TrimStart()
        : left.ToString(@"m\:ss", CultureInfo.InvariantCulture);

    private void UpdateInfiniteEnergy()
    {
        // When the period ends, the widget starts anew.
        m_firstUpdate = false;
        m_labelFull.TrySetActive(false);
        m_RewardAdBtn.TrySetActive(false);
        m_labelTime.TrySetActive(true);
        m_labelTime.SetText(UIUtil.GetFormatTime_BySecond_TwoUnit(InfiniteEnergySystem.GetRemainTime()));
    }

    private void UpdateEnergyLabel()
    {
        bool isFull = JustifyEnergyCapacity();
        m_labelFull.TrySetActive(isFull);
        m_labelTime.TrySetActive(!isFull);
        m_RewardAdBtn.TrySetActive(!isFull && MayShowAd);
    }

    private void OnClickRewardADButton()
    {
        if (MayShowAd)
            Component_ModalEnergyInfo.OfferEnergyForShow();
        else
            m_RewardAdBtn.TrySetActive(false);
    }
}
