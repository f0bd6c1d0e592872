namespace Zuvivi.Creatures;

/// <summary>Lets its item shoot.</summary>
[Pending]
public partial class Component_ProjectileLauncher : Component;
