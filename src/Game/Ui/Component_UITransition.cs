namespace Zuvivi.Ui;

/// <summary>Fades a group of widgets in and out.</summary>
[Pending]
public sealed partial class Component_UITransition : Component
{
    public bool IsShowing { get; private set; }

    public void Show(bool playSound = true) => IsShowing = true;

    public void Hide() => IsShowing = false;
}
