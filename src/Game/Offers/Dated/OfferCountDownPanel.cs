using System.Globalization;

namespace Zuvivi.Offers;

/// <summary>Base of the panels that count hours, minutes and seconds to a period's start, then to its end.</summary>
public abstract class OfferCountDownPanel : PopupUIBase
{
    [Authored]
    private Label title { get; set; } = null!;

    [Authored]
    private Label greeting { get; set; } = null!;

    [Authored]
    private Label message { get; set; } = null!;

    [Authored]
    private Label countdown_Label { get; set; } = null!;

    [Authored]
    private Label countDown_Hour { get; set; } = null!;

    [Authored]
    private Label countDown_Minute { get; set; } = null!;

    [Authored]
    private Label countDown_Second { get; set; } = null!;

    [Authored]
    private Label label_Hour { get; set; } = null!;

    [Authored]
    private Label label_Minute { get; set; } = null!;

    [Authored]
    private Label label_Second { get; set; } = null!;

    protected abstract AnnouncedPeriod? Period { get; }

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin()
    {
        label_Hour.Text = LocalizedText.Get("UI/BlackFriday/CircularPack_9");
        label_Minute.Text = LocalizedText.Get("UI/BlackFriday/CircularPack_10");
        label_Second.Text = LocalizedText.Get("UI/BlackFriday/CircularPack_11");
        LifeCycleMgr.Instance.RegisterEvent(ActionType.PerOneSecond, OnUpdatePer1s, true);
    }

    public override void OnHideBegin() => LifeCycleMgr.Instance.UnRegisterEvent(ActionType.PerOneSecond, OnUpdatePer1s);

    protected override void OnDestroyed() => OnHideBegin();

    protected void ShowTexts(
        [Names(ContentKind.Term)] string titleTerm,
        [Names(ContentKind.Term)] string greetingTerm,
        [Names(ContentKind.Term)] string messageTerm
    ) =>
        (title.Text, greeting.Text, message.Text) = (
            LocalizedText.Get(titleTerm),
            LocalizedText.Get(greetingTerm),
            LocalizedText.Get(messageTerm)
        );

    [return: Names(ContentKind.Mixed)]
    private static string TwoDigits(int number) => number.ToString("00", CultureInfo.InvariantCulture);

    private void OnUpdatePer1s()
    {
        if (Period is not { } period || !(period.IsNotice || period.IsOpen))
        {
            ClickCloseBtnEvent();
            return;
        }
        var span = (period.IsNotice ? period.Start : period.End) - TimeUtils.UtcNow;
        countdown_Label.Text = LocalizedText.Get(period.IsNotice ? "UI/BlackFriday/CircularPack_7" : "UI/BlackFriday/CircularPack_8");
        (countDown_Hour.Text, countDown_Minute.Text, countDown_Second.Text) = (
            TwoDigits((int)span.TotalHours),
            TwoDigits(span.Minutes),
            TwoDigits(span.Seconds)
        );
    }
}
