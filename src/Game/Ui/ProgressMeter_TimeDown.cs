namespace Zuvivi.Ui;

/// <summary>Draws the time that an offer has left.</summary>
[Pending]
public sealed partial class ProgressMeter_TimeDown : Component
{
    [Authored] public Label? m_label_header;
    public float m_duration;
    public float m_secondsLeft;
}
