namespace Zuvivi.Creatures;

/// <summary>A building site.</summary>
[Pending]
public partial class Component_Constructible : Component;
