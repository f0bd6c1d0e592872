namespace Zuvivi.Creatures;

/// <summary>Runs the operations that item rows name for a tap.</summary>
[Pending]
public partial class Component_OnTapBehavior : Component;
