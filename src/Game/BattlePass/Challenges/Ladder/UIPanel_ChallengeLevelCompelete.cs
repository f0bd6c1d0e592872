namespace Zuvivi.BattlePass;

/// <summary>The result of a ladder level, and the only way out of one that was won or timed out.</summary>
public sealed class UIPanel_ChallengeLevelCompelete : PopupUIBase, IModalDialog
{
    private Action? backHomeBtnAction;
    private bool isCompleted;

    [Authored]
    private Widget container_activeLevelCompleteInfo { get; set; } = null!;

    [Authored]
    private Label activeLevelProgressText { get; set; } = null!;

    [Authored]
    private Label activeLevelCompleteText { get; set; } = null!;

    [Authored]
    private SceneObject fairyHappy { get; set; } = null!;

    [Authored]
    private SceneObject fairySad { get; set; } = null!;

    [Authored]
    private SpriteWidget bannerSprite { get; set; } = null!;

    private static ChallengeActiveManager Ladder => ChallengeActiveManager.Instance;

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is UIPanel_UIPanel_ChallengeLevelCompeleteDefintion result)
            isCompleted = result.isCompleted;
    }

    public override void OnShowBegin()
    {
        Show(isCompleted);
        Globals.CreateUIParticles("ParticleRoot_LevelCompleteHeadline", container_activeLevelCompleteInfo);
    }

    public void Show(bool completed)
    {
        Object.SetActive(true);
        backHomeBtnAction = completed ? Ladder.OnClickBtn_BackToCampWithCompleted : Ladder.OnClickBtn_BackToCampWithTimeEnd;
        int finished = Ladder.GetCurrentActiveLevelFinishedCount() + (completed ? 1 : 0);
        int all = Ladder.GetCurrentActiveLevelsCount();
        activeLevelProgressText.Text = NumberText.Of($"{finished}/{all}");
        activeLevelCompleteText.Text =
            !completed ? LocalizedText.Get("Script/Event_ChallengeFail")
            : finished == all ? LocalizedText.Get("Script/Event_ChallengeAllClear")
            : LocalizedText.Get("Script/Event_ChallengeClear");
        fairyHappy.SetActive(completed);
        fairySad.SetActive(!completed);
        bannerSprite.Color = completed ? Color.White : new Color(0.5f, 0.5f, 0.5f, 1);
    }

    /// <summary>Escape continues as well: it must neither discard a win nor skip the ladder's reset after a loss.</summary>
    public override void BackPressed() => OnClickContinueBtn();

    [Authored]
    public void OnClickContinueBtn()
    {
        if (backHomeBtnAction is not { } action)
            return;
        backHomeBtnAction = null;
        UIManager.Instance!.CloseAllUI(false, false);
        action();
    }
}
