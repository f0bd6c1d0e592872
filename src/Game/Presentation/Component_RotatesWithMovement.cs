namespace Zuvivi.Presentation;

/// <summary>Turns a picture to where it goes.</summary>
[Pending]
public partial class Component_RotatesWithMovement : Component;
