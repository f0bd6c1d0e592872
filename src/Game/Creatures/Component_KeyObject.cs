namespace Zuvivi.Creatures;

/// <summary>The silhouette of a key on its keyhole.</summary>
public partial class Component_KeyObject : Component
{
    public DrawnObject? Item;
    public FogGroupID FogGroup;

    [Pending] public void OnAwake() { }
    [Pending] public void MakeDead() { }
    [Pending] public void MakeAlive() { }
    [Pending] public void ShowUnlockPending(bool pending) { }
    [Pending] public void PayUnlockKeyObject() { }
}
