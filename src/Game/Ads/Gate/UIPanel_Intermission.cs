namespace Zuvivi.Ads;

/// <summary>Elves on a small stage. Whoever stays to the end is rewarded like for a video.</summary>
public sealed class UIPanel_Intermission : PopupUIBase, IModalDialog
{
    private const float Length = 5;
    private const float ActLength = 1.25f;

    private static readonly string[] clips = ["walk", "cheer", "work", "cheer"];

    private Action<bool>? ended;
    private float time;

    [Authored] private ProgressBar? Bar { get; set; }

    [Authored] private Label? Title { get; set; }

    [Authored] private Label? LeaveText { get; set; }

    [Authored] private Puppet[] Elves { get; set; } = [];

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not IntermissionDefinition show)
            return;
        (ended, time) = (show.Ended, 0);
        Title.SetText(LocalizedText.Get("Services/Show/Title"));
        LeaveText.SetText(LocalizedText.Button_Exit);
        Play(0);
    }

    [Authored]
    public void Leave()
    {
        Answer(false);
        ClickCloseBtnEvent();
    }

    public override void BackPressed() => Leave();

    /// <summary>However it was closed, whoever asked gets an answer.</summary>
    public override void OnRemove() => Answer(false);

    protected override void OnFrame()
    {
        if (ended is null || !isShowUI)
            return;
        int act = (int)(time / ActLength);
        time += Session.Clock.UnscaledFrameTime;
        if (Bar.Exists())
            Bar.Value = time / Length;
        if (time >= Length)
        {
            Answer(true);
            ClickCloseBtnEvent();
        }
        else if ((int)(time / ActLength) != act)
        {
            Play(act + 1);
        }
    }

    private void Play(int act)
    {
        for (int i = 0; i < Elves.Length; i++)
            Elves[i].Play(clips[(act + i) % clips.Length]);
    }

    private void Answer(bool seenToTheEnd)
    {
        var asked = ended;
        ended = null;
        asked?.Invoke(seenToTheEnd);
    }
}
