namespace Zuvivi.Seasonal;

/// <summary>A building of the leaf activity.</summary>
[Pending]
public partial class Component_LeafConstructible : Component
{
    [Pending] public void WaitingForActivate() { }
    [Pending] public void StartBuilding() { }
    [Pending] public void HideForStartDrag() { }
    [Pending] public void ShowForEndDrag() { }
    [Pending] public void UpdateBuildingTipPos() { }
    [Pending] public void Detach() { }
    [Pending] public SaveData_LeafConstructible GetSaveDataObject() => new();
    [Pending] public void InitFromSaveData(DrawnObject item, SaveData_LeafConstructible record) { }
}
