namespace Zuvivi.Hud;

/// <summary>Tells what the level is won with.</summary>
public sealed class UIPanel_LevelWinTargetInfoPanel : PopupUIBase
{
    [Authored]
    private Label header { get; set; } = null!;

    [Authored]
    private Label makeTip { get; set; } = null!;

    [Authored]
    private Label targetAmount { get; set; } = null!;

    [Authored]
    private KitIcon drawnObjectIcon { get; set; } = null!;

    /// <summary>What follows when it closes.</summary>
    public Action? extraAction { get; set; }

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin()
    {
        if (Game.CurrentLevel?.Data is { HasWinCondition: true } level)
            ShowTarget(level);
    }

    public void ShowTarget(LevelData level)
    {
        header.Text = LocalizedText.Challenge_Start_Goal;
        makeTip.Text = LocalizedText.Challenge_Start_Make;
        drawnObjectIcon.ShowReward(level.LevelCompletion_TemplateName);
        targetAmount.Text = NumberText.Of($"x{level.LevelCompletion_TemplateAmount}");
    }

    [Authored]
    public override void ClickCloseBtnEvent()
    {
        base.ClickCloseBtnEvent();
        var next = extraAction;
        extraAction = null;
        // While the panel is still going, a tip would be put off until the player has begun to play.
        if (next is not null)
            UIManager.AddNextCloseExtraCallBack(next);
    }
}
