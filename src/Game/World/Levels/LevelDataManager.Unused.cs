using System.Collections;

namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public static partial class LevelDataManager
{
    public static int ComingSoonIndex => MaxLevelIndex + 1;

    /// <summary>The same spread over frames, with the stars at the end.</summary>
    public static IEnumerator LoadSheetInSteps()
    {
        ChallengeActiveManager.TryAddActiveLevelsDataPath(levelDataPaths);
        var table = new ExcelTextDatabase(lazy: true, [.. levelDataPaths]);
        for (var steps = table.LoadDataIEnumerator(); steps.MoveNext(); )
            yield return null;
        Take(table);
        yield return null;
        ReTallyNumStarsEarned();
    }

    public static int TotalStarsPossible => TotalLevelStarsPossible + TotalHomeStarsPossible;
}
