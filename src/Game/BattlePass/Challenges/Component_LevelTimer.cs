/*
 * Draws the time left as a bar, a colour and a text, and offers more time when less than a quarter
 * is left. ChallengeLevelController calls SetTimerValue frame by frame, so the button and label
 * are touched only on a change. OnTimerClicked goes by the flag the latest call left behind.
 */
namespace Zuvivi.BattlePass;

/// <summary>The HUD timer of a challenge level. In its last quarter a click on it buys time.</summary>
public sealed class Component_LevelTimer : Component
{
    /// <summary>
    /// Real times are held at 0 or more, so this can't be mistaken for one.
    /// </summary>
    private const int PausedMark = -1;

    private bool isBuyTimeActive;
    /// <summary>
    /// Matches neither a time nor the paused mark, so the first call writes the label.
    /// </summary>
    private int shownSeconds = int.MinValue;

    [Authored]
    private Button btn { get; set; } = null!;

    [Authored]
    private PressScale buttonScale { get; set; } = null!;

    [Authored]
    private SceneObject PlusButtonTransform { get; set; } = null!;

    [Authored]
    private Label TimerLabel { get; set; } = null!;

    [Authored]
    private ProgressBar Slider { get; set; } = null!;

    [Authored]
    private SpriteWidget sliderFill { get; set; } = null!;

    /// <summary>
    /// Fractions are cut off and the minutes appear only from 60 seconds on: 59.9 shows 59 seconds,
    /// 90 shows 1 minute and 30 seconds.
    /// </summary>
    [return: Names(ContentKind.Mixed)]
    public static string FormatTimeSpan(float seconds) =>
        TimeSpan.FromSeconds(seconds) is var span && span.Minutes == 0
            ? $"{span.Seconds}{LocalizedText.Time_Abbreviation_Seconds}"
            : $"{span.Minutes}{LocalizedText.Time_Abbreviation_Minutes} {span.Seconds}{LocalizedText.Time_Abbreviation_Seconds}";

    public void SetTimerValue(float current, float total, bool isPaused)
    {
        // A total of 0 gives an empty bar, and bought time beyond the total a full one.
        float fraction = total > 0 ? Math.Clamp(current / total, 0, 1) : 0;
        Slider.Value = fraction;
        // The limits belong to the upper colour: of 100 seconds, 24 is red, 25 yellow and 50
        // green.
        sliderFill.Color =
            fraction < 0.25f ? new Color(1, 0, 0)
            : fraction < 0.5f ? Color.FromBytes(255, 235, 4)
            : new Color(0, 1, 0);
        bool canBuy = fraction < 0.25f && !Game.IsActiveLevel();
        if (canBuy != btn.IsEnabled)
        {
            btn.IsEnabled = buttonScale.Enabled = canBuy;
            PlusButtonTransform.SetActive(canBuy);
        }
        isBuyTimeActive = canBuy;
        int seconds = isPaused ? PausedMark : (int)Math.Max(current, 0);
        if (seconds != shownSeconds)
            TimerLabel.Text = isPaused ? LocalizedText.Paused : FormatTimeSpan(seconds);
        shownSeconds = seconds;
    }

    [Authored]
    public void OnTimerClicked()
    {
        if (isBuyTimeActive)
            InLevel_UIEventHandler.Instance!.ShowBuyTimePopup();
    }
}
