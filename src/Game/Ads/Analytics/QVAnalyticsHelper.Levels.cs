namespace Zuvivi.Ads;

// What the land and its levels report.
public static partial class QVAnalyticsHelper
{
    [Pending]
    public static void Level_Start(int index, string levelID, int energy)
    {
    }

    [Pending]
    public static void Level_End(int index, string levelID, string result, int stars)
    {
    }

    [Pending]
    public static void Level_Up(int starsBefore, int stars, int levelStarsBefore, int levelStars, int homeStarsBefore, int homeStars)
    {
    }

    [Pending]
    public static void SendStartLevelEvent(bool isHome, bool isNew, string levelID, int timesWon, int timesPlayed, int totalLevelsPlayed,
        int emblems, int premium, int stone, bool isSecret, bool isChallenge)
    {
    }

    [Pending]
    public static void SendEndLevelEvent(EnumLevelEndStatus status, string levelID, int timesPlayed, int totalLevelsPlayed, int points, double seconds,
        LevelStats stats, bool quest1, bool quest2, bool quest3, bool isSecret, bool isHome, bool isChallenge, bool challengesOptional)
    {
    }

    [Pending]
    public static void SendDiscoverEvent(string levelID, MatchObjectDefinition definition, ulong guid)
    {
    }

    [Pending]
    public static void SendRewardClaimEvent(string items, string state)
    {
    }

    [Pending]
    public static void ScoresActivity_UnLockFog(string fogGroup, int points)
    {
    }

    [Pending]
    public static void ia_analysis_action(string action)
    {
    }
}
