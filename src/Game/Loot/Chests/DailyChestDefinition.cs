namespace Zuvivi.Loot;

/// <summary>The chests that come daily.</summary>
public static partial class DailyChestDefinition
{
    [Pending] public static void LoadDailyChestDefinitions() { }
}
