namespace Zuvivi.Presentation;

/// <summary>The idle motion of a board item.</summary>
[Pending]
public sealed partial class Component_BaseAnimTween : Component
{
    [Pending] public bool IsStartAnim => true;

    public void StopAnim()
    {
    }

    public void DisableAnim()
    {
    }

    public void EnableAnim()
    {
    }

    [Pending] public void TakeMovementScaleFromRoot() { }
}
