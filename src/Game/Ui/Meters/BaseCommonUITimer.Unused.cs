namespace Zuvivi.Ui;

// Members of the agreed interface that the game itself doesn't use.
public partial class BaseCommonUITimer
{
    public void SetTimeLabel(TimeSpan timeSpan) => SetTimeLabel(UIUtil.GetFormatTime_BySecond_TwoUnit(timeSpan));

    public void SetTimeLabel(string text) => label_timer.SetText(text);
}
