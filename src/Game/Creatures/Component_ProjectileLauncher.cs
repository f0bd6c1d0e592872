namespace Zuvivi.Creatures;

/// <summary>Lets its item shoot.</summary>
[Pending]
public partial class Component_ProjectileLauncher : Component
{
    [Pending] public void Init(DrawnObject item) { }
    [Pending] public void StopShooting() { }
}
