namespace Zuvivi.Creatures;

/// <summary>Makes things around its item from time to time.</summary>
[Pending]
public partial class Component_Spawner : Component
{
    [Pending] public void Init(DrawnObject item) { }
}
