namespace Zuvivi.BattlePass;

/// <summary>Names the target and the time limit of a challenge.</summary>
public sealed class Component_ModalChallengeIntro : PopupUIBase, IModalDialog
{
    private Action? closeCallBack;

    [Authored]
    private KitIcon ItemTarget { get; set; } = null!;

    [Authored]
    private Label ItemTargetCount { get; set; } = null!;

    [Authored]
    private Label TimeLimit { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not ModalDialogDefinition_ChallengeIntro { level: var level } intro)
            return;
        closeCallBack = intro.closeCallBack;
        ItemTarget.ShowReward(level.LevelCompletion_TemplateName);
        ItemTargetCount.Text = NumberText.Of($"x{level.LevelCompletion_TemplateAmount}");
        TimeLimit.Text = Component_LevelTimer.FormatTimeSpan(level.GetChallengeTimeLimit(level.TimesWon));
    }

    [Authored]
    public override void ClickCloseBtnEvent()
    {
        base.ClickCloseBtnEvent();
        var next = closeCallBack;
        closeCallBack = null;
        next?.Invoke();
    }
}
