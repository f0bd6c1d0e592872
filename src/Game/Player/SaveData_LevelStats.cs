/*
 * Counts wins, losses and exits in a level and keeps the best results.
 */
namespace Zuvivi.Player;

/// <summary>What the player has achieved in a level.</summary>
[Pending]
public sealed partial class SaveData_LevelStats
{
    public int m_timesWon;
    public int m_timesLost;
    public int m_maxStarsAchieved;
    public int m_highScore;
    /// <summary>
    /// A new record has 0 here, which alone doesn't tell a recorded time from none.
    /// </summary>
    public float m_bestTime;
    public int m_timesWonSinceLastReward;
    public int m_numProgressRewardsCollected;
    public int m_timesExitedWithoutEnd;
    public bool m_isDeleteData;
}
