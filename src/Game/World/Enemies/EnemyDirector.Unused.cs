namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class EnemyDirector
{
    public EnemyScenarioDefinition? GetScenariosDef() => Scenario;
}
