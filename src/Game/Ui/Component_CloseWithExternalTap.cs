namespace Zuvivi.Ui;

/// <summary>Closes something when the player taps elsewhere.</summary>
[Pending]
public sealed partial class Component_CloseWithExternalTap : Component
{
    public Action? Event_ToCallWhenHideIsActivated { get; set; }
}
