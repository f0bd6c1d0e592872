namespace Zuvivi.Worlds;

/// <summary>The button on a bar that ends its wait.</summary>
public sealed class Component_SpeedUpButton : Component
{
    private Component_ProgressMeter? m_progressMeter;

    public void Init(Component_ProgressMeter meter) => m_progressMeter = meter;

    [Authored]
    public void Clicked() => m_progressMeter.OrNone()?.SpeedUpButtonClicked();
}
