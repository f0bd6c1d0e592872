using System.Collections;

namespace Zuvivi.BattlePass;

/// <summary>Counts three, two, one before the clock of a challenge starts.</summary>
public sealed class Component_ModalChallengeCountdown : PopupUIBase, IModalDialog
{
    private readonly Timer m_timer = new(1);
    private int m_count;

    [Authored]
    private Label countdownText { get; set; } = null!;

    [Authored]
    private SpriteWidget challengeIcon { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetCustomTweenTime(0.2f, 0.2f);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        challengeIcon.SpriteName = (definition as ModalDialogDefinition_ChallengeCountDown)?.challengeIndex switch
        {
            1 => "challenge_levels_1_star_bronze",
            2 => "challenge_levels_2_star_silver",
            _ => "challenge_levels_3_star_gold",
        };
        m_timer.Reset();
        m_count = 3;
    }

    public override void OnShowBegin() => RefreshText();

    public override IEnumerator ShowPopupTween()
    {
        isShowUI = true;
        Object.SetActive(true);
        yield return Fade(0.001f, 1, ShowTweenTime);
    }

    public override IEnumerator HidePopupTween()
    {
        isShowUI = false;
        yield return Fade(1, 0.001f, HideTweenTime);
        DeactiveUI();
    }

    protected override void OnFrame()
    {
        if (m_count <= 0 || UIPanel_TomeTipDialog.IsShowing || !m_timer.IsUpdateDone(Session.Clock.FrameTime))
            return;
        m_timer.Reset();
        m_count--;
        RefreshText();
        if (m_count == 0)
            ClickCloseBtnEvent();
    }

    private void RefreshText()
    {
        countdownText.Text = m_count > 0 ? m_count.ToThousandthString() : LocalizedText.Challenge_Start_Go;
        countdownText.Object.LocalScale = new Vector3(1.6f, 1.6f, 1);
        Tween.ScaleTo(countdownText.Object, "Count", 0.3f, 1, 1, EaseKind.BackOut);
    }

    private IEnumerator Fade(float from, float to, float seconds)
    {
        var (mask, container) = (_bgMaskContainer!, _mainContainer!.Get<ClipPanel>()!);
        mask.Alpha = container.Alpha = from;
        return Motion.Value(from, to, seconds, alpha => mask.Alpha = container.Alpha = alpha).Wait();
    }
}
