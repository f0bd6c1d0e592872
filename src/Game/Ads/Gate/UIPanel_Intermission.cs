namespace Zuvivi.Ads;

/// <summary>Elves on a small stage, shown instead of a rewarded video. Watching to the end earns the reward.</summary>
public sealed class UIPanel_Intermission : PopupUIBase, IModalDialog
{
    /// <summary>The preference that counts the shows begun; it picks the act and its cast.</summary>
    public const string CountKey = "Intermission_Count";

    private Action<bool>? ended;
    private float time;

    [Authored]
    public ShowStage Stage { get; private set; } = null!;

    [Authored]
    private ProgressBar Bar { get; set; } = null!;

    [Authored]
    private Label Title { get; set; } = null!;

    [Authored]
    private Label LeaveText { get; set; } = null!;

    public override void InitPanel()
    {
        InitByDefaultFormat();
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not IntermissionDefinition show)
            return;
        (ended, time) = (show.Ended, 0);
        int number = Math.Max(0, Preferences.GetInt(CountKey));
        Preferences.SetInt(CountKey, number + 1);
        Stage.Begin(number);
        Title.Text = LocalizedText.Get(Stage.Act.Title);
        LeaveText.Text = LocalizedText.Button_Exit;
        Bar.Value = 0;
    }

    [Authored]
    public void Leave()
    {
        Answer(false);
        ClickCloseBtnEvent();
    }

    public override void BackPressed() => Leave();

    /// <summary>However the panel was closed, the caller's callback runs.</summary>
    public override void OnRemove() => Answer(false);

    protected override void OnDestroyed() => Answer(false);

    protected override void OnFrame()
    {
        if (ended is null || !isShowUI)
            return;
        time += Session.Clock.UnscaledFrameTime;
        Bar.Value = time / ShowAct.Length;
        Stage.Show(time);
        if (time < ShowAct.Length)
            return;
        AudioManager.Play(AudioManager.SFX_GotWatchAdReward);
        Answer(true);
        ClickCloseBtnEvent();
    }

    private void Answer(bool seenToTheEnd)
    {
        var asked = ended;
        ended = null;
        asked?.Invoke(seenToTheEnd);
    }
}
