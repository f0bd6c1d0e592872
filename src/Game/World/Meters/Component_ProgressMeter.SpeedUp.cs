namespace Zuvivi.Worlds;

// A bar can have a button that ends the wait.
public partial class Component_ProgressMeter
{
    private Component_SpeedUpButton? m_speedUpComponent;
    private Action? m_Event_SpeedUpButtonClicked;

    public void TryInitSpeedUpButton(Action clicked)
    {
        m_speedUpComponent = ProgressBar.OrNone()?.GetBelow<Component_SpeedUpButton>(includeInactive: true);
        if (!m_speedUpComponent.Exists())
            return;
        m_Event_SpeedUpButtonClicked = clicked;
        m_speedUpComponent.Init(this);
        m_speedUpComponent.SetActive(true);
    }

    public void SpeedUpButtonClicked() => m_Event_SpeedUpButtonClicked?.Invoke();

    /// <summary>It has been paid: the button goes.</summary>
    public void ActivateSpeedUp() => m_speedUpComponent.TrySetActive(false);
}
