namespace Zuvivi.Tutorial;

/// <summary>A thing on the board that shows a tip.</summary>
public sealed partial class Component_TomeTipObj : Component
{
    [Pending] public void DrawnObjectTapped() { }
}
