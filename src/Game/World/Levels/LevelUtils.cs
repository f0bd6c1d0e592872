/*
 * Hands out the counters of the current visit and reports a level's start and end to analytics.
 * Both reports do nothing without a level that has data. EndLevel sends the counters along with
 * the result, so they must not be reset before it runs.
 */
namespace Zuvivi.Worlds;

/// <summary>Counts what happens in a level, and tells analytics at its start and end.</summary>
public static class LevelUtils
{
    private const int TotalLevelsPlayed = -1;

    public static LevelStats levelStats => Session.Of<LevelStats>();

    public static LevelStats Stats => levelStats;

    public static void StartLevel(Level? level)
    {
        if (level?.Data is not { } data)
            return;
        QVAnalyticsHelper.SendStartLevelEvent(
            data.IsAHomeArea,
            !level.HasSaveFile,
            level.ID,
            data.TimesWon,
            TotalLevelsPlayed,
            data.IsSecret,
            data.IsChallenge
        );
    }

    public static void EndLevel(Level? level, EnumLevelEndStatus levelEndStatus)
    {
        if (level?.Data is not { } data)
            return;
        Span<bool> quests = stackalloc bool[3];
        // Flags the full goals of chains 0 to 2. The cast makes a negative ChainID a huge number,
        // so -1 fails the one comparison and can't index outside the span.
        foreach (var goal in GoalManager.StarGoals ?? [])
            if (goal.isFull && (uint)goal.ChainID < 3)
                quests[(int)goal.ChainID] = true;
        var time = data.IsAHomeArea ? level.m_sessionDuration : level.m_playerTime;
        QVAnalyticsHelper.SendEndLevelEvent(
            data.IsAHomeArea ? EnumLevelEndStatus.CAMP : levelEndStatus,
            level.ID,
            data.TimesPlayed,
            TotalLevelsPlayed,
            level.Points,
            time.TimeLeft,
            Stats,
            quests[0],
            quests[1],
            quests[2],
            data.IsSecret,
            data.IsChallenge,
            TolmiraAppConfig.CHALLENGE_LEVELS_OPTIONAL
        );
    }
}
