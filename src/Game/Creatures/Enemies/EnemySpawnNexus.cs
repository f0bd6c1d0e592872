namespace Zuvivi.Creatures;

/// <summary>A place where an enemy comes out.</summary>
public sealed partial class EnemySpawnNexus : Component
{
    public string m_enemyTemplateName = "";

    public void InitGrimlingType_NoPositionChange(string enemyTemplateToSpawn) => m_enemyTemplateName = enemyTemplateToSpawn;

    [Pending] public SaveData_EnemyNexus GetSaveDataObject() => new();
    [Pending] public void InitFromSaveData(SaveData_EnemyNexus record) { }
}
