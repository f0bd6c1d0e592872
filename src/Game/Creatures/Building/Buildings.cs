namespace Zuvivi.Creatures;

/// <summary>Finds building sites for creatures that look for work.</summary>
public static class Buildings
{
    public static bool BuildingAvailableForWork() =>
        DrawnObject.Buildables.Exists(static site => site.Exists() && site.Build_IsAvailable());

    /// <summary>Sends the creature to any site that takes it.</summary>
    public static bool TryReserveABuildTarget(Monster monster, AutonomyLevelID autonomyLevel)
    {
        foreach (var site in Globals.RandomizedListCopy(DrawnObject.Buildables))
        {
            if (!site.Exists() || !site.TryReserveForBuild(monster))
                continue;
            monster.InitiateBuildOnReservedObject(site, autonomyLevel);
            return true;
        }
        return false;
    }
}
