namespace Zuvivi.Ui;

/// <summary>Panels that open by themselves, a few times a day.</summary>
public sealed partial class AutoPanelManager : SingletonClass<AutoPanelManager>
{
    [Pending] public void Init() { }
    [Pending] public void ResetNewDay() { }
}
