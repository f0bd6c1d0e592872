/*
 * Shows the timed offer of one alarm clock and starts its purchase. Show stores the clock and its
 * times, fills the labels and fades the dialog in; OnFrame then counts down and hides it when the
 * time is up. The buttons hide it as well and report to the analytics funnel through the clock.
 * Event_PurchaseSuccess is static and needs no open dialog: it opens a separate popup once a
 * purchase went through.
 */
namespace Zuvivi.Goals;

/// <summary>The offer of an alarm clock. It fades in and out by itself, outside the panel stack.</summary>
public sealed class Modal_TimedBonus : Component
{
    /// <summary>
    /// The placeholder in the localized texts. A text without it stays as it is.
    /// </summary>
    private const string SleepBonus = "{SLEEPBONUS}";

    /// <summary>
    /// The full length of the offer, which the bar divides by. It must not be zero.
    /// </summary>
    private float m_totalSecondsStartedWith = 180;
    private float m_timeLeftSeconds = 180;
    private QVAlarmClock? alarmClock;

    public enum TimedBonusType
    {
        ALARM,
    }

    public enum BonusItemPriceTypeID
    {
        UNSET,
        IAP,
        GEMS,
    }

    [Authored]
    private Component_UITransition m_transitioner { get; set; } = null!;

    [Authored]
    private Label m_label_header { get; set; } = null!;

    [Authored]
    private Label m_label_body { get; set; } = null!;

    [Authored]
    private Label m_label_objectLevel { get; set; } = null!;

    [Authored]
    private Label m_label_buttonHeader { get; set; } = null!;

    [Authored]
    private KitPrice m_cost { get; set; } = null!;

    [Authored]
    private Label m_discountAmount { get; set; } = null!;

    [Authored]
    private SceneObject m_discountBadge { get; set; } = null!;

    [Authored]
    private KitBar m_progressMeter { get; set; } = null!;

    [Authored]
    private KitIcon m_drawnIcon_BonusObject { get; set; } = null!;

    /// <summary>Fills in the sleep reduction that the player would have after buying.</summary>
    public static string TryDoStringSubstitutions(string text, TimedBonusType bonusType, QVAlarmClock alarmClock) =>
        bonusType == TimedBonusType.ALARM
            ? text.Replace(
                SleepBonus,
                (alarmClock.sleepReduction + QVAlarmClockManager.TotalSleepReduction).ToThousandthString(),
                StringComparison.Ordinal
            )
            : text;

    /// <summary>
    /// Uses the total reduction alone, so the bought clock must already be counted in it. The offer
    /// text adds the clock's own share instead: with 500 owned and a clock of 250, the offer
    /// formats 750, and so does this afterwards.
    /// </summary>
    public static void Event_PurchaseSuccess(QVAlarmClock alarmClock)
    {
        alarmClock.Track("success");
        string body = LocalizedText
            .Get("Dialogs/TimedBonus_Alarm_Success_Body")
            .Replace(SleepBonus, QVAlarmClockManager.TotalSleepReduction.ToThousandthString(), StringComparison.Ordinal);
        UIManager.Instance?.OpenUIPanel(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Get("Script/SuccessExclamation"),
                body,
                LocalizedText.Get("Script/Button_Awesome"),
                true,
                MatchObjectDefinition.GetDefinition(QVAlarmClockManager.BoughtItem),
                true,
                null
            ),
            UILayer.Popup,
            ShowUIType.AddFirst,
            true
        );
        AudioManager.Play(AudioManager.SFX_PremiumPurchased);
    }

    /// <summary>
    /// The time remaining can be less than the clock's timeout, because the offer may have been
    /// running before the dialog opens. With a timeout of 180 and 90 left, the bar starts at half.
    /// A null clock leaves the dialog untouched.
    /// </summary>
    public void Show(QVAlarmClock? alarmClock, float timeRemaining)
    {
        if (alarmClock is null)
            return;
        (this.alarmClock, m_totalSecondsStartedWith, m_timeLeftSeconds) = (alarmClock, alarmClock.timeout, timeRemaining);
        SetUpValuesForOffer(alarmClock);
        m_transitioner.Show();
        AudioManager.Play(AudioManager.SFX_OpenSpecialMenu);
        alarmClock.Track("click");
    }

    /// <summary>
    /// Tracks nothing, so an offer that runs out isn't reported as closed by the player.
    /// </summary>
    public void Hide() => m_transitioner.Hide();

    [Authored]
    public void Event_CloseButtonPressed()
    {
        Hide();
        alarmClock?.Track("close");
    }

    [Authored]
    public void Event_PurchaseButtonPressed()
    {
        // Counts a press only while the dialog is showing and has a clock. As Hide comes before
        // the purchase, the dialog is already on its way out when billing starts.
        if (alarmClock is null || !m_transitioner.IsShowing)
            return;
        Hide();
        alarmClock.Track("buyClick");
        Billing.TryMakePurchase(PackOf(alarmClock));
    }

    protected override void OnFrame()
    {
        // The countdown doesn't ask whether the dialog is showing. Show sets the time anew, so
        // what happened to it while hidden doesn't matter.
        m_timeLeftSeconds -= Session.Clock.FrameTime;
        if (m_timeLeftSeconds < 0)
            Hide();
        else
            m_progressMeter.Show(
                m_timeLeftSeconds / m_totalSecondsStartedWith,
                Timer.GetDisplayString(m_timeLeftSeconds, addLeadingZeros: false)
            );
    }

    /// <summary>
    /// The clock's id doubles as the id of its pack. Null when no such pack is defined.
    /// </summary>
    private static PremiumCurrencyPackDefinition? PackOf(QVAlarmClock clock) => PremiumCurrencyPackDefinition.GetDefinition(clock.iapId);

    private void SetUpValuesForOffer(QVAlarmClock clock)
    {
        // The clock's item must have a definition, or the next line throws.
        var item = MatchObjectDefinition.GetDefinition(clock.templateName)!;
        m_label_header.Text = item.Name;
        m_label_body.Text = TryDoStringSubstitutions(LocalizedText.Get("Dialogs/TimedBonus_Alarm_Offer_Body"), TimedBonusType.ALARM, clock);
        m_label_objectLevel.Text = item.GetVisibleLevelText();
        m_label_buttonHeader.Text = LocalizedText.Get("Dialogs/TimedBonus_Alarm_Offer_ButtonLabel");
        // The price stays blank when billing has none for the pack.
        m_cost.Show(KitPrice.VoucherIcon, UIUtil.GetBillingIdPrice(PackOf(clock)) ?? "");
        m_discountAmount.Text = NumberText.Percent($"-{clock.discount}");
        // The discount text is written even for 0, but its badge is then hidden.
        m_discountBadge.SetActive(clock.discount > 0);
        m_drawnIcon_BonusObject.ShowReward(QVAlarmClockManager.BoughtItem);
    }
}
