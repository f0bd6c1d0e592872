namespace Zuvivi.App;

/// <summary>The game's switches.</summary>
[Pending]
public static partial class TolmiraAppConfig
{
    public const bool VIZOD_ENABLED = false;

    /// <summary>The whole game runs for a child: no purchases.</summary>
    public static bool CHILD_MODE_ON => false;

    public static float LOCKED_CHEST_APPEARANCE_MULTIPLIER => 1;

    public static float LOCKED_CHEST_TIER_CONST => 2;
}
