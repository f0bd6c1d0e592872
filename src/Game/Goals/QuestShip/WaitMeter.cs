namespace Zuvivi.Goals;

/// <summary>The bar with a countdown under the ship and under the plinth.</summary>
internal sealed class WaitMeter
{
    private readonly Component_ProgressMeter meter;
    private readonly Label label;
    private int shown = int.MinValue;
    private LanguageWatch language;

    /// <param name="height">Above the item's foot, in world units.</param>
    public WaitMeter(DrawnObject item, float height)
    {
        meter = item.AttachProgressBar("WorldUI_Slider_Wait", searchLabel: false, height - item.m_originalHeightOffsetToTop)!;
        label = meter.ProgressBar!.Get<Component_ProgressMeterRider>()!.OptionalLabel_1!;
        Hide();
    }

    public void Hide() => meter.ProgressBar.OrNone()?.SetActive(false);

    /// <summary>Hides itself while the date is in doubt: nobody knows then how long the wait is.</summary>
    public void ShowWait(TimeSpan left, float elapsedPart)
    {
        if (Since.IsInDoubt)
        {
            Hide();
            return;
        }
        // Whole minutes while hours are left, so that a camp at rest seldom makes a new text.
        int seconds = (int)left.TotalSeconds;
        if (Show(left.TotalHours >= 1 ? seconds - seconds % 60 : seconds, elapsedPart))
            label.Text = LocalizedText.Event_Camp_Side_Button_Before.Replace("{0}", UIUtil.GetFormatTime(left).SpaceUnits());
    }

    public void ShowReady(int number)
    {
        if (Show(-number, 1))
            label.Text = NumberText.Of($"{LocalizedText.Chest_Room_Collect} ({number})");
    }

    /// <returns>The text must be written anew.</returns>
    private bool Show(int value, float part)
    {
        bool hasLanguageChanged = language.HasChanged();
        if (meter.ProgressBar.OrNone() is not { } bar || bar.Active && value == shown && !hasLanguageChanged)
            return false;
        shown = value;
        bar.SetActive(true);
        meter.ShowProgress(Math.Clamp(part, 0, 1));
        return true;
    }
}
