namespace Zuvivi.Ui;

// The game itself doesn't call these.
public partial class BaseCommonUITimer
{
    public void SetTimeLabel(TimeSpan timeSpan) => SetTimeLabel(UIUtil.GetFormatTime_BySecond_TwoUnit(timeSpan));

    public void SetTimeLabel(string text) => label_timer.SetText(text);
}
