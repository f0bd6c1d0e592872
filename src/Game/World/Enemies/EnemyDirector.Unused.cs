namespace Zuvivi.Worlds;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class EnemyDirector
{
    public EnemyScenarioDefinition? GetScenariosDef() => Scenario;
}
