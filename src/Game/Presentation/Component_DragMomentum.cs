namespace Zuvivi.Presentation;

/// <summary>Lets a dragged item swing after the finger.</summary>
[Pending]
public partial class Component_DragMomentum : Component;
