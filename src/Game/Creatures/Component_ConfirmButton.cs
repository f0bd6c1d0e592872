namespace Zuvivi.Creatures;

/// <summary>Asks before an item is tapped.</summary>
[Pending]
public sealed class Component_ConfirmButton : Component
{
    public DrawnObject? forObject;
}
