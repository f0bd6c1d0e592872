namespace Zuvivi.Seasonal;

/// <summary>Announces the Friday activity on the day before.</summary>
public sealed class UIPanel_FridayActiveNotice : FridayPanel
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_FridayActivityNotice";

    [Authored]
    private Label TipLabel { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        startGameBtn.SetClick(OnClickCloseBtn);
    }

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        startGameBtn.SetText(LocalizedText.Button_Okay);
        countdown.Run(new TimeStamp(ExtraActivityManager.Instance.GetStartTime(ExtraActivityType.FridayActivity)));
        TipLabel.Text = string.Format(
            null,
            LocalizedText.Get("Script/Pre_Event_Popup_Requirements"),
            FridayActiveManager.NeededPower.ToThousandthString()
        );
    }
}
