namespace Zuvivi.Creatures;

/// <summary>A place where enemies come from.</summary>
public partial class EnemySpawnNexus : Component
{
    [Pending] public SaveData_EnemyNexus GetSaveDataObject() => new();
    [Pending] public void InitFromSaveData(SaveData_EnemyNexus record) { }
}
