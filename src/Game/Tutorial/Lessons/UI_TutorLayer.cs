using System.Collections;

namespace Zuvivi.Tutorial;

/// <summary>What lessons draw over the game: the mask that takes all clicks, the tip window, the hint line and the animators.</summary>
public sealed class UI_TutorLayer : Component
{
    private static readonly AnchorEdges HintAtTop = AnchorEdges.Read(". . . 1-120");
    private static readonly AnchorEdges HintAtFoot = AnchorEdges.Read(". . 0+120 .");

    [Authored]
    public SpriteWidget MaskLayer_ { get; set; } = null!;

    [Authored]
    public UIPanel_TomeTipDialog guideTomeTipDlg { get; set; } = null!;

    [Authored]
    public SceneObject AnimPanel { get; set; } = null!;

    [Authored]
    private SceneObject hint { get; set; } = null!;

    [Authored]
    private Label hintText { get; set; } = null!;

    private bool isHintPlaced;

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
        isHintPlaced = false;
        if (term.Length > 0)
            hintText.Text = LocalizedText.Get(term);
    }

    /// <summary>Fades the mask and goes on afterwards, unless the step has ended meanwhile.</summary>
    public void FadeMask(float alpha, float seconds, Action then) => UI_TutorManager.Instance.RunInStep(Fade(alpha, seconds, then));

    protected override void OnLateFrame()
    {
        LessonStage.Instance.FollowTargets();
        if (isHintPlaced || !hint.Active)
            return;
        isHintPlaced = true;
        PlaceHint();
    }

    // It stands at the top, or at the foot of the screen where it would cover there what it speaks of.
    private void PlaceHint()
    {
        var widget = hint.Get<Widget>()!;
        var things = new SpokenOf(hint.Parent!);
        LessonStage.Instance.TellPlaces(things);
        if (Covered(HintAtTop) > 0 && Covered(HintAtFoot) < Covered(HintAtTop))
            Place(HintAtFoot);
        else
            Place(HintAtTop);

        int Covered(AnchorEdges edges)
        {
            Place(edges);
            var (at, area) = (widget.Object.LocalPosition, widget.Area);
            return things.CountUnder(area with { X = area.X + at.X, Y = area.Y + at.Y });
        }

        void Place(AnchorEdges edges)
        {
            widget.AnchoredEdges = edges;
            widget.TakePlace();
        }
    }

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
