namespace Zuvivi.Presentation;

/// <summary>Shows a second look of an item.</summary>
public partial class Component_DoubleSpring : Component
{
    [Pending] public void ShowDouble() { }
    [Pending] public void HideDouble() { }
}
