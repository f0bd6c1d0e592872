namespace Zuvivi.Creatures;

/// <summary>The silhouette of a key on its keyhole.</summary>
public partial class Component_KeyObject : Component
{
    public FogGroupID fogGroupId;
    public DrawnObject? drawnObject;

    [Pending] public void OnAwake() { }
    [Pending] public void MakeDead() { }
    [Pending] public void MakeAlive() { }
    [Pending] public void ValidUnlockPending() { }
    [Pending] public void ValidUnlockPending_Ended() { }
    [Pending] public void PayUnlockKeyObject(int gemsPaid) { }
}
