/*
 * Holds the counters of one visit as plain fields that other code raises directly; LevelUtils
 * hands the object out and sends it along when a level ends.
 */
namespace Zuvivi.Worlds;

/// <summary>What the player did on one visit to a level.</summary>
public sealed class LevelStats
{
    public int mergeCount;
    public int movesCount;
    public int orderCount;
    public int comboCount;
    public int coinsEarned;
    public int gemsEarned;
    public int stonesEarned;
    public int lifeEarned;
    public int noOfTilesHealedByMerge;
    public int noOfTilesHealedByHearts;
    public int noOfTilesHealedByBoosts;
    public int noOfTilesHealedByAutomaticallyAtEnd;
    public bool allTilesHealed;

    /// <summary>
    /// Clears the object in place, so a newly added counter must be cleared here too.
    /// </summary>
    public void Reset()
    {
        mergeCount = movesCount = orderCount = comboCount = 0;
        coinsEarned = gemsEarned = stonesEarned = lifeEarned = 0;
        noOfTilesHealedByMerge = noOfTilesHealedByHearts = noOfTilesHealedByBoosts = noOfTilesHealedByAutomaticallyAtEnd = 0;
        allTilesHealed = false;
    }
}
