namespace Zuvivi.Ui;

/// <summary>A switch that also says whether it is on.</summary>
public sealed class ToggleButton : Component
{
    private bool m_isOn;

    [Authored]
    public SceneObject? m_buttonSpriteOn { get; set; }

    [Authored]
    public SceneObject? m_buttonSpriteOff { get; set; }

    [Authored]
    public Label? m_OnText { get; set; }

    /// <summary>Without it the other label says both.</summary>
    [Authored]
    public Label? m_OffText { get; set; }

    [Authored]
    public string OnText { get; set; } = "ScreenUI/Setting/ON";

    [Authored]
    public string OffText { get; set; } = "ScreenUI/Setting/OFF";

    [Authored]
    public bool ShowElipsisAfterText { get; set; }

    [Authored]
    public bool ToggleOnPress { get; set; } = true;

    [Authored]
    public bool showLabel { get; set; } = true;

    public bool isOn => m_isOn;

    public bool Off => !m_isOn;

    public void Turn(bool turnOn)
    {
        if (turnOn)
            TurnOn();
        else
            TurnOff();
    }

    public void TurnOn()
    {
        if (showLabel && !m_OnText.Exists())
            Session.Log.Error($"{Object.Parent} has no text for its switch.");
        Show(true, m_OnText, OnText);
    }

    public void TurnOff() => Show(false, m_OffText.OrNone() ?? m_OnText, OffText);

    [Authored]
    public void Event_ToggledByUIButton()
    {
        if (ToggleOnPress)
            Turn(!m_isOn);
    }

    private void Show(bool on, Label? label, string term)
    {
        m_isOn = on;
        m_buttonSpriteOn.TrySetActive(on);
        m_buttonSpriteOff.TrySetActive(!on);
        if (showLabel)
            label.SetText(LocalizedText.Get(term) + (ShowElipsisAfterText ? "..." : ""));
    }
}
