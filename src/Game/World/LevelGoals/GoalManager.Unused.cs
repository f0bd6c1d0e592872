namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class GoalManager
{
    /// <summary>The same spread over frames.</summary>
    public static System.Collections.IEnumerator LoadGoalsIEnumerator()
    {
        AllGoals.Clear();
        var table = new ExcelTextDatabase(lazy: true, [.. k_DataResourceFileName]);
        for (var steps = table.LoadDataIEnumerator(); steps.MoveNext(); )
            yield return null;
        Take(table);
    }
}
