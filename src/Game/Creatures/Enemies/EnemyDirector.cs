namespace Zuvivi.Creatures;

/// <summary>Sends enemies into the running level.</summary>
public partial class EnemyDirector : Singleton<EnemyDirector>
{
    public EnemyScenarioDefinition? Scenario;

    public bool SetupComplete => Scenario is not null;

    [Pending] public void SpawnAnEnemy() { }
    [Pending] public void ForceAnEnemy() { }
    [Pending] public SaveData_EnemyDirector GetSaveDataObject() => new();
    [Pending] public void InitFromSaveData(SaveData_EnemyDirector record) { }
}
