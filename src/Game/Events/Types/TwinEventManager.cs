namespace Zuvivi.Events;

/// <summary>An event of two levels that are healed together.</summary>
[Pending]
public static partial class TwinEventManager
{
    public static bool IsInMainLevel => false;

    public static bool IsInSubLevel => false;

    public static string eventName => "";

    public static bool IsSubLevelID(string id) => false;

    public static void ResetSubLevelGoals(Level level)
    {
    }

    public static void UpdateState_OnUnfog(FogGroupID group, Vector3 position)
    {
    }
}
