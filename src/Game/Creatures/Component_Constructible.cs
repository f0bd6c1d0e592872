namespace Zuvivi.Creatures;

/// <summary>A building site.</summary>
[Pending]
public partial class Component_Constructible : Component
{
    [Pending] public void Init(BuildMenu_ItemDefinition entry) { }
    [Pending] public void InitFromSaveData(SaveData_Constructible record) { }
    [Pending] public SaveData_Constructible GetSaveDataObject() => new();
}
