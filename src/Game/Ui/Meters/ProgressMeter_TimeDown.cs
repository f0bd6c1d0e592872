namespace Zuvivi.Ui;

/// <summary>The time that an item under it has left. The item's own timer tells how much that is.</summary>
public sealed class ProgressMeter_TimeDown : Component
{
    private bool m_expired;

    [Authored(Optional = true)]
    public SceneObject? m_sprite_clock { get; set; }

    [Authored(Optional = true)]
    public SceneObject? m_sprite_skull { get; set; }

    [Authored]
    public Label? m_label_header { get; set; }

    [Authored(Optional = true)]
    public Label? m_label_timer { get; set; }

    [Authored(Optional = true)]
    public ProgressBar? m_meter { get; set; }

    [Authored]
    public TimeDownEndStateID m_endState { get; set; } = TimeDownEndStateID.ShowExpired;

    public float m_duration { get; set; }

    public float m_secondsLeft { get; set; }

    public static float ProgressValue(float secondsLeft, float duration) => duration == 0 ? 1 : secondsLeft / duration;

    public void SetExpiredState()
    {
        m_label_header.SetText(LocalizedText.Get("Dialogs/ProgressionDupe_TimerLabel"));
        m_label_timer.SetText(LocalizedText.ContentsPerished);
        m_sprite_clock.TrySetActive(false);
        m_sprite_skull.TrySetActive(true);
    }

    protected override void OnFrame()
    {
        if (m_expired)
            return;
        m_expired = m_secondsLeft < 0;
        if (m_meter.Exists())
            m_meter.Value = m_expired ? 0 : ProgressValue(m_secondsLeft, m_duration);
        if (!m_expired)
            m_label_timer.SetText(m_secondsLeft == 0 ? "" : Timer.GetDisplayString((int)m_secondsLeft, false, 3));
        else if (m_endState == TimeDownEndStateID.ShowExpired)
            SetExpiredState();
        else
            Object.Destroy();
    }
}
