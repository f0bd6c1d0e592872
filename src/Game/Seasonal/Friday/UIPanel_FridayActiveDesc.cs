namespace Zuvivi.Seasonal;

/// <summary>The rules of the Friday activity, in three pictures.</summary>
public sealed class UIPanel_FridayActiveDesc : PopupUIBase
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_FridayActivityDesc";

    [Names(ContentKind.Item)]
    private const string SampleReward = "Zuvivi_Grass_0";

    [Authored]
    private KitIcon rewardContainer { get; set; } = null!;

    [Authored]
    private KitBar sampleBar { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin()
    {
        rewardContainer.ShowReward(SampleReward);
        sampleBar.Show(2, 3);
    }
}
