namespace Zuvivi.Events;

/// <summary>Announces an event: when it starts, and the elf power that it asks for.</summary>
public sealed class UIPanel_EventNotice : PopupUIBase, IModalDialog
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_EventNotice";

    private string eventName = "";

    [Authored]
    private EventStage stage { get; set; } = null!;

    [Authored]
    private Label titleLabel { get; set; } = null!;

    [Authored]
    private EventCountdown countdown { get; set; } = null!;

    [Authored]
    private KitBar powerBar { get; set; } = null!;

    [Authored]
    private SceneObject powerLock { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Slow, UIMultiOpenType.OnlyOne, UICycleType.Cycle);
        _bgMaskBtn.OnClick(OnClickCloseBtn);
    }

    public void InitFromDefinition(ModalDialogDefinition definition) => eventName = ((UI_CommonEventDef)definition).eventName;

    public override void OnShowBegin()
    {
        countdown.Run(KXEventManager.GetActiveInfo(eventName)?.GetStartTimeWhenIsRun() ?? TimeUtils.EpochTime, OnClickCloseBtn);
        titleLabel.Text = EventStage.TitleOf(eventName);
        stage.Show(eventName);
        int power = DrawnObject.GetCampZuviviPower();
        int required = KXEventManager.GetRequiredPower(eventName);
        powerBar.Show(power >= required ? 1 : (float)power / required, NumberText.Of($"{power}/{required}"));
        powerLock.SetActive(power < required);
    }

    [Authored]
    public void OnClickCloseBtn() => ClickCloseBtnEvent();
}
