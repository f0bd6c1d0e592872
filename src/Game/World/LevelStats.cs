namespace Zuvivi.Worlds;

/// <summary>What the player did on one visit to a level.</summary>
public sealed partial class LevelStats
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

    [Pending] public void Reset() { }
}
