using System.Collections;

namespace Zuvivi.Tutorial;

/// <summary>What lessons draw over the game: the mask that takes all clicks, the tip window, the hint line and the animators.</summary>
public sealed class UI_TutorLayer : Component
{
    [Authored] public SpriteWidget MaskLayer_ { get; set; } = null!;
    [Authored] public UIPanel_TomeTipDialog guideTomeTipDlg { get; set; } = null!;
    [Authored] public SceneObject AnimPanel { get; set; } = null!;
    [Authored] private SceneObject hint { get; set; } = null!;
    [Authored] private Label hintText { get; set; } = null!;

    /// <summary>While it is on, even at alpha 0, no click reaches the game.</summary>
    public bool IsMaskOn
    {
        get => MaskLayer_.Object.Active;
        set => MaskLayer_.Object.SetActive(value);
    }

    /// <summary>Shows what the player is to do now; an empty term hides the line.</summary>
    public void ShowHint(string term)
    {
        hint.SetActive(term.Length > 0);
        if (term.Length > 0)
            hintText.Text = LocalizedText.Get(term);
    }

    /// <summary>Fades the mask and goes on afterwards, unless the step has ended meanwhile.</summary>
    public void FadeMask(float alpha, float seconds, Action then) => UI_TutorManager.Instance.RunInStep(Fade(alpha, seconds, then));

    protected override void OnLateFrame() => UI_TutorManager.Instance.FollowTargets();

    private IEnumerator Fade(float alpha, float seconds, Action then)
    {
        float from = MaskLayer_.Alpha;
        for (float time = 0; time < seconds; time += Session.Clock.FrameTime)
        {
            MaskLayer_.Alpha = float.Lerp(from, alpha, time / seconds);
            yield return null;
        }
        MaskLayer_.Alpha = alpha;
        then();
    }
}
