namespace Zuvivi.Events;

/// <summary>How the corns of an event grow, and what they throw. Levels count from 1.</summary>
public sealed class CornSettings(string eventName)
{
    // Each corn's template with the points at which it is due to grow, smallest first.
    private readonly KeyValuePair<string, int>[] levels =
    [
        .. EventTypeUtil.Setting<Dictionary<string, int>>(eventName, "cornLevelPoints").OrderBy(static level => level.Value),
    ];

    public string GrainName => KXEventManager.GetMainSetting_String(eventName, "cornGrainName");

    public bool InitialRandomRotate =>
        KXEventManager.GetMainSetting_String(eventName, "cornInitialRandomRotate").Equals("true", StringComparison.OrdinalIgnoreCase);

    public int DrawEndRotation() =>
        EventTypeUtil.Setting<List<int>>(eventName, "cornEndRotationRange") is [var least, var limit, ..] && least < limit
            ? Session.Random.Next(least, limit)
            : 0;

    /// <summary>The grains that a corn throws when it has grown into this template.</summary>
    public int GrainsOnGrowing(string templateName) =>
        EventTypeUtil.Setting<Dictionary<string, int>>(eventName, "cornNumSpawnOnUpdate").GetValueOrDefault(templateName);

    public bool IsCorn(string templateName) => GetCornLevelByName(templateName) > 0;

    public int GetCornMaxLevel() => levels.Length;

    /// <summary>0 for an item that isn't a corn.</summary>
    public int GetCornLevelByName(string templateName)
    {
        for (int i = 0; i < levels.Length; i++)
        {
            if (levels[i].Key == templateName)
                return i + 1;
        }
        return 0;
    }

    /// <summary>The level that a corn with so many points is due to have.</summary>
    public int GetCornLevelByPoint(int point)
    {
        int level = 1;
        while (level < levels.Length && point >= levels[level - 1].Value)
            level++;
        return level;
    }

    /// <summary>The points that it took to grow into this template.</summary>
    public int LeastPointOf(string templateName) => levels.ElementAtOrDefault(GetCornLevelByName(templateName) - 2).Value;

    public string GetCornNameByLevel(int level) => levels.ElementAtOrDefault(level - 1).Key ?? "";
}
