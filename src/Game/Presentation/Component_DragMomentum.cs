namespace Zuvivi.Presentation;

/// <summary>Lets a dragged item swing after the finger.</summary>
[Pending]
public partial class Component_DragMomentum : Component
{
    [Pending] public void OnDrag(Vector2 delta) { }
    [Pending] public void DragReleased() { }
}
