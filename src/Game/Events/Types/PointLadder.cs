namespace Zuvivi.Events;

/// <summary>The point levels of an event, and the tips that are shown at certain totals.</summary>
/// <param name="pointLevels">The points that each level takes, beyond the level before.</param>
/// <param name="tips">Tip ids, and the totals that bring them.</param>
public sealed class PointLadder(List<int> pointLevels, Dictionary<string, int> tips)
{
    private const int LastLevel = 10;

    /// <summary>How many levels a total completes.</summary>
    public int GetPointLevel(int sumPoint) => Climb(sumPoint).Level;

    /// <summary>The points within the level that is being filled.</summary>
    public int GetLevelNum(int sumPoint) => Climb(sumPoint).Left;

    /// <summary>The points that a level takes; levels past the last read the last.</summary>
    public int GetLevelPoint(int level) =>
        pointLevels.Count == 0 ? 1 : pointLevels[Math.Clamp(level, 1, Math.Min(pointLevels.Count, LastLevel)) - 1];

    /// <summary>The tip with the highest threshold reached, or "". The last one wins a tie that it is part of, else the first.</summary>
    public string GetTomTip(int sumPoint)
    {
        var reached = tips.Where(tip => tip.Value <= sumPoint).ToList();
        return reached.Count == 0 ? "" : reached.Aggregate(reached[^1], static (best, tip) => tip.Value > best.Value ? tip : best).Key;
    }

    private (int Level, int Left) Climb(int points)
    {
        int level = 0;
        while (level < pointLevels.Count && points >= pointLevels[level])
            points -= pointLevels[level++];
        return (level, points);
    }
}
