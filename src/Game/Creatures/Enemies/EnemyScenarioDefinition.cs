namespace Zuvivi.Creatures;

/// <summary>How many enemies come into a level, and when.</summary>
public partial class EnemyScenarioDefinition
{
    private static Shared My => Session.Of<Shared>();

    private sealed class Shared
    {
        public readonly UberDictionary<string, EnemyScenarioDefinition> Scenarios = new("Scenarios");
    }

    public static UberDictionary<string, EnemyScenarioDefinition> Scenarios => My.Scenarios;

    public string ID = "";

    [Pending] public static void LoadEnemyScenarioDefs() { }
}
