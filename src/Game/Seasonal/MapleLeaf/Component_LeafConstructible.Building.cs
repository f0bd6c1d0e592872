namespace Zuvivi.Seasonal;

public partial class Component_LeafConstructible
{
    [Pending] public bool needActivate => false;
    [Pending] public bool Done => false;
    [Pending] public float constructRemainsSeconds => 0;
    [Pending] public Component_LeafBuildingTip? buildingTip => null;

    /// <summary>True once a creature has held it long enough.</summary>
    [Pending] public bool AddActivateProgress(float seconds) => true;
    [Pending] public void InitBuildingState() { }
}
