namespace Zuvivi.Creatures;

/// <summary>What happens when an item is tapped.</summary>
public partial class Component_OnTapBehavior : Component
{
    [Pending] public void Tap() { }
}
