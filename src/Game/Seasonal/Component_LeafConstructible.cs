namespace Zuvivi.Seasonal;

/// <summary>A building of the leaf activity.</summary>
[Pending]
public partial class Component_LeafConstructible : Component;
